import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {Photo} from '@/platform/photos/types';
import {Touchable} from '@/ui/buttons/Touchable';
import {TRButton} from '@/ui/buttons/TRButton';
import {Image} from '@/ui/designSystem/Image';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {useSelectJourneyPhoto} from '../edit/photos/useSelectJourneyPhoto';

type Props = {imageUri: string | null; onImageSelected: (photo: Photo) => void};

/** The cover of a journey, or a button to add one. */
export function PhotoUploadPlaceholder({imageUri, onImageSelected}: Props) {
  const {formatMessage} = useIntl();
  const {showPhotoOptions} = useSelectJourneyPhoto(onImageSelected);
  const placeholder = formatMessage('journeys.form.photoPlaceholder');
  return imageUri ? (
    <View>
      <Image
        isUseFullWidth
        height={HEIGHT}
        style="rounded-xl"
        source={getResizeImage(imageUri, HEIGHT)}
      />
      <TRButton
        variant="header"
        iconLeading="ic24_edit"
        iconSize={20}
        accessibilityLabel={placeholder}
        className="absolute top-3 right-3 tr-shadow-xs"
        onPress={showPhotoOptions}
      />
    </View>
  ) : (
    <Touchable
      className="items-center justify-center gap-2 rounded-xl bg-ui-surface-container px-6"
      style={{height: HEIGHT}}
      onPress={showPhotoOptions}
    >
      <Icon name="addPhotoThin" size={32} />
      <Text size="sm" color="secondary" className="text-center">
        {placeholder}
      </Text>
    </Touchable>
  );
}

const HEIGHT = 180;
