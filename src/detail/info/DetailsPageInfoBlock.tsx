import type {Ref} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {DiscountCards} from './DiscountCards';
import {EcoLabel} from './EcoLabel';
import {OpeningTimeAndPricesSection} from './OpeningTimeAndPricesSection';

type Props = {
  /** The page scrolls to the prices. */
  priceRef?: Ref<View>;
  handleGreenKeyPressed?: () => void;
};

/** Description, seasons, prices and discount cards of a site. */
export function DetailsPageInfoBlock({priceRef, handleGreenKeyPressed}: Props) {
  const {formatMessage} = useIntl();
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  return (
    <View className="rounded-[20px] bg-white">
      <View className="gap-2 p-4">
        <Heading size="lg" className="font-semibold">
          {formatMessage('info.info.title')}
        </Heading>
        <Text>{poiV1?.description}</Text>
        {poiV2?.filters.isGreenKey && <EcoLabel handleMoreInfoClicked={handleGreenKeyPressed} />}
      </View>
      <View className="h-px bg-ui-outline" />
      {/* Without `collapsable={false}` Android drops this view, and it can't be measured. */}
      <View ref={priceRef} collapsable={false} className="px-4 pt-4 pb-1.5">
        <OpeningTimeAndPricesSection />
      </View>
      <View className="mx-4 h-px bg-ui-outline" />
      <View className="gap-3 p-4">
        <DiscountCards cards={poiV1?.discountCards} />
      </View>
    </View>
  );
}
