import {useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {photos} from '@/platform/photos';
import type {Photo} from '@/platform/photos/types';
import {Button} from '../buttons/Button';
import {IconSet} from '../IconSet';
import {Image} from '../media/Image';
import {useCrop} from '../media/useCrop';
import {useHandlePhotoError} from '../media/useHandlePhotoError';
import {colors} from '../theme/palette';
import {horizontalScale, moderateScale, verticalScale} from '../theme/scale';
import {FieldError} from './FieldError';
import type {Message} from './message';

export type ImageUploadProps = {
  /** Called with the photo as base64, or with null when the photo is removed. */
  onChange: (photo: string | null) => void;
  error?: Message;
};

/** One photo, from the camera or the library. Uncontrolled: it never reads the form's value. */
export function ImageUpload({onChange, error}: ImageUploadProps) {
  const [photo, setPhoto] = useState<Photo>();
  const crop = useCrop(300, 400);
  const onFailure = useHandlePhotoError();
  const waitForPhoto = async (photoPromise: Promise<Photo | undefined>) => {
    try {
      const picked = await photoPromise;
      if (!picked?.base64) return log.info('Upload photo error', 'No photo was chosen');
      setPhoto(picked);
      onChange(picked.base64);
    } catch (failure) {
      onFailure(failure);
    }
  };
  return (
    <View style={styles.field}>
      {!!error && <FieldError message={error} />}
      {photo ? (
        <ChosenPhoto
          photo={photo}
          onRemove={() => {
            setPhoto(undefined);
            onChange(null);
          }}
        />
      ) : (
        <>
          <Button
            {...buttonProps}
            onPress={() => void waitForPhoto(photos.take({crop, base64: true}))}
          >
            {messageId('add-photos.buttonCamera')}
          </Button>
          <Button {...buttonProps} onPress={() => void waitForPhoto(photos.pick({base64: true}))}>
            {messageId('add-photos.buttonUpload')}
          </Button>
        </>
      )}
    </View>
  );
}

const ChosenPhoto = ({photo, onRemove}: {photo: Photo; onRemove: () => void}) => (
  <View style={styles.chosen}>
    <Image source={photo.uri} width={100} height={100} shape="pill" style={styles.photo} />
    <Pressable
      role="button"
      aria-label={useIntl().formatMessage('general.button.delete')}
      style={styles.remove}
      onPress={onRemove}
    >
      <View style={styles.ground}>
        <IconSet.UIBig.Close fill={colors.white} />
      </View>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  field: {
    borderTopWidth: 1,
    borderColor: colors.pineGreen5,
    paddingVertical: verticalScale(10),
  },
  picker: {marginTop: verticalScale(10)},
  chosen: {alignSelf: 'flex-start'},
  photo: {marginRight: moderateScale(20), marginVertical: moderateScale(10)},
  // The padding enlarges the touch area. The icon is 22 points from the right and 16 from the top.
  remove: {
    position: 'absolute',
    right: horizontalScale(22) - 10,
    top: verticalScale(16) - 10,
    padding: 10,
  },
  // A dark background, so that the cross is visible on a bright photo.
  ground: {backgroundColor: colors.UISecondaryOpacity80, borderRadius: 12},
});

const buttonProps = {kind: 'secondary', shape: 'newDefault', rootStyle: styles.picker} as const;
