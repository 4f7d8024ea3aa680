import {ActivityIndicator, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import type {SuggestedItem} from './suggestedItem';
import {useCurrentLocation} from './useCurrentLocation';

/** Unmounts when the traveller types or leaves. A position that arrives later is ignored. */
export function CurrentLocationButton({onFound}: {onFound: (place: SuggestedItem) => void}) {
  const {formatMessage} = useIntl();
  const {isLocating, locate} = useCurrentLocation(onFound);
  return (
    <View>
      <TRButton
        variant="secondary"
        iconLeading="location"
        title={formatMessage('app.search.currentlocation')}
        onPress={() => void locate()}
      />
      {isLocating && (
        <View className="pointer-events-none absolute inset-y-0 right-4 justify-center">
          <ActivityIndicator colorClassName="accent-brand-tr-green" />
        </View>
      )}
    </View>
  );
}
