import {useState} from 'react';
import {View} from 'react-native';
import type {PoiPrice} from '@/api/apiV1/types.gen';
import {formatDatetoString} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import type {PoiPreview} from '@/locations/cards/poiPreview';
import {useSearchPoiPreview} from '@/locations/cards/useSearchPoiPreview';
import {Touchable} from '@/ui/buttons/Touchable';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {OpeningTimeAndPricesTile} from './OpeningTimeAndPricesTile';

/** The seasons of a site with their prices. A long list starts collapsed. */
export function OpeningTimeAndPricesSection() {
  const {formatMessage} = useIntl();
  const {poiV1} = useLocationBySitecodeParam();
  const {location} = useSearchPoiPreview({poiId: poiV1 && `poi-${poiV1.id}`});
  const [isExpanded, setExpanded] = useState(false);
  const periods = withPriceRanges(poiV1?.prices ?? [], location?.prices ?? []);
  const visiblePeriods = isExpanded ? periods : periods.slice(0, COLLAPSED_COUNT);
  return (
    <>
      <Heading size="lg" className="font-semibold">
        {formatMessage('info.info.prices.title')}
      </Heading>
      {periods.length ? (
        <Text size="sm" color="secondary" className="mt-1 mb-2">
          {formatMessage('poi.details.overview.price.subtitle')}
        </Text>
      ) : (
        <Text color="secondary" className="mt-2 mb-2.5">
          {formatMessage('poi.details.overview.price.unknown')}
        </Text>
      )}
      {visiblePeriods.map(({totalPrice, ...period}, index) => (
        <View key={`${index} ${period.startDate}`}>
          {index > 0 && <View className="h-px bg-ui-outline" />}
          <OpeningTimeAndPricesTile {...period} price={totalPrice} />
        </View>
      ))}
      {periods.length > COLLAPSED_COUNT && (
        <Touchable
          aria-expanded={isExpanded}
          className="self-start py-2.5"
          onPress={() => setExpanded(!isExpanded)}
        >
          <Text weight="semibold" underline>
            {formatMessage(isExpanded ? 'info.info.prices.see-less' : 'info.info.prices.see-all')}
          </Text>
        </Touchable>
      )}
    </>
  );
}

const COLLAPSED_COUNT = 3;

/** Adds price ranges in euros from the search service. The site's record has the local currency. */
const withPriceRanges = (periods: readonly PoiPrice[], previews: PoiPreview['prices']) =>
  periods.map((period) => ({
    ...period,
    priceRange: previews.find(
      ({dateFrom}) => dateFrom && dayOfYear(dateFrom) === dayOfYear(period.startDate),
    )?.priceRange,
  }));

const dayOfYear = (date: string) => formatDatetoString(date).slice('yyyy-'.length);
