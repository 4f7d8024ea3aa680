import {ScrollView, StatusBar, View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import * as v from 'valibot';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {NAVIGATORS} from '@/core/screens';
import type {MessageId} from '@/i18n/messageIds';
import {messageId} from '@/i18n/messageIds';
import {FormImageUpload, FormSubmitButton} from '@/ui/form/formFields';
import {useSubmitHandler} from '@/ui/form/useSubmitHandler';
import {withForm} from '@/ui/form/withForm';
import {Paragraph} from '@/ui/text/Paragraph';
import {PoiTeaser} from './PoiTeaser';
import {usePostPhoto} from './usePostPhoto';
import {useSite} from './useSite';

declare module '@/core/screens' {
  interface RouteParams {
    addPhotosScreen: {
      /** The site's id in API v1. */
      poiId: number;
      sitecode?: string;
    };
  }
}

const rules = v.object({
  /** As base64. */
  imageUpload: v.pipe(
    v.nullable(v.string()),
    v.string('forms.errors.generic.required' satisfies MessageId),
  ),
});

const CreatePhotosForm = withForm(rules, {imageUpload: null});

/** Form to add one photo to a site. */
export const AddPhotosScreen = withGuards(
  authGuard({name: NAVIGATORS.addPhotos}),
  onlineGuard(),
)(
  CreatePhotosForm(() => {
    const poiId = useNumberParam('poiId');
    const site = useSite(poiId);
    const {isUploading, upload} = usePostPhoto(poiId, site, useNavigationParam('sitecode'));
    const {getValues} = useFormContext<v.InferInput<typeof rules>>();
    const send = useSubmitHandler(() => upload(getValues('imageUpload')));
    const {bottom} = useSafeAreaInsets();
    return (
      <View className="flex-1 bg-white">
        <StatusBar barStyle="dark-content" />
        <ScrollView className="flex-1" contentContainerClassName="gap-5 px-4 py-4">
          <Paragraph>{messageId('add-photos.subtitle')}</Paragraph>
          <PoiTeaser {...site} />
          <FormImageUpload name="imageUpload" />
        </ScrollView>
        <View
          className="items-end bg-white px-4 pt-3 tr-shadow"
          style={{paddingBottom: bottom + 12}}
        >
          <FormSubmitButton
            kind="ctaPrimary"
            shape="squircle"
            errorFields={['imageUpload']}
            isDisabled={isUploading}
            isLoading={isUploading}
            onPress={send}
          >
            {messageId('add-photos.buttonAdd')}
          </FormSubmitButton>
        </View>
      </View>
    );
  }),
);
