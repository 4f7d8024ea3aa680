import {memo, type ComponentProps, type ReactNode} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {LocationCard} from '@/locations/cards/LocationCard';
import {LocationCardSkeleton} from '@/locations/cards/LocationCardSkeleton';
import {PlaceLocationCard, type PlaceInfo} from '@/locations/cards/PlaceLocationCard';
import {useSearchPoiPreview} from '@/locations/cards/useSearchPoiPreview';
import {SmallInfoCard} from '@/ui/cards/SmallInfoCard';
import {CardOverMap} from './CardOverMap';
import type {MarkerId} from './mapState';

type Props = Pick<ComponentProps<typeof CardOverMap>, 'onHeightChange'> & {
  /** The id of the selected pin, such as "poi-123". */
  poiId?: MarkerId;
  closePreview: () => void;
  source: DetailPageContainerSource;
  onLocationPress?: () => void;
  renderFooter?: ReactNode;
  /** A picked place; shows while no pin is selected. */
  placeInfo?: PlaceInfo;
};

/** Shows the card of the selected pin or place, over the bottom of a map. */
export const LocationCardPreview = memo(
  ({closePreview, onHeightChange, placeInfo, ...props}: Props) => {
    const {poiId, renderFooter} = props;
    if (!poiId && !placeInfo?.name) return null;
    return (
      <CardOverMap onClose={closePreview} onHeightChange={onHeightChange}>
        {poiId ? (
          <PoiCard key={poiId} {...props} poiId={String(poiId)} />
        ) : (
          <PlaceLocationCard
            key={placeInfo?.type}
            placeInfo={placeInfo}
            renderFooter={renderFooter}
          />
        )}
      </CardOverMap>
    );
  },
);

type PoiCardProps = Pick<Props, 'source' | 'onLocationPress' | 'renderFooter'> & {poiId: string};

function PoiCard({poiId, source, onLocationPress, renderFooter}: PoiCardProps) {
  const {formatMessage} = useIntl();
  const {location, isLoading} = useSearchPoiPreview({poiId});
  if (isLoading) return <LocationCardSkeleton />;
  if (!location) {
    return (
      <View className="h-[120px] justify-center rounded-[20px] bg-white p-4 tr-shadow">
        <SmallInfoCard severity="error" title={formatMessage('error.general')} />
      </View>
    );
  }
  const {sitecode, poiId: _id, type: _type, location: _position, ...preview} = location;
  return (
    <LocationCard
      {...preview}
      sitecode={String(sitecode)}
      poiId={poiId}
      source={source}
      onPress={onLocationPress}
      renderFooter={renderFooter}
    />
  );
}
