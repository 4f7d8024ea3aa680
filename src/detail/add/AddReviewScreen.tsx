import {StatusBar, View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import * as v from 'valibot';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useNumberParam} from '@/core/navigation/useNumberParam';
import {NAVIGATORS} from '@/core/screens';
import type {MessageId} from '@/i18n/messageIds';
import {messageId} from '@/i18n/messageIds';
import {keyboard} from '@/platform/keyboard';
import {FormRating, FormSubmitButton, FormTextInput} from '@/ui/form/formFields';
import {requiredText} from '@/ui/form/rules';
import {useSubmitHandler} from '@/ui/form/useSubmitHandler';
import {withForm} from '@/ui/form/withForm';
import {Paragraph} from '@/ui/text/Paragraph';
import {PoiTeaser} from './PoiTeaser';
import {usePostReview} from './usePostReview';
import {useSite} from './useSite';

declare module '@/core/screens' {
  interface RouteParams {
    /** `poiId` is the site's id in API v1. */
    addReviewScreen: {poiId: number};
  }
}

const rules = v.object({
  description: v.pipe(v.string(), v.trim(), requiredText),
  rating: v.pipe(v.number(), v.minValue(1, 'add-review.rating.error-message' satisfies MessageId)),
});

const CreateReviewForm = withForm(rules, {description: '', rating: 0});

export const AddReviewScreen = withGuards(
  authGuard({name: NAVIGATORS.addReview}),
  onlineGuard(),
)(
  CreateReviewForm(() => {
    const poiId = useNumberParam('poiId');
    const site = useSite(poiId);
    const {isPosting, post} = usePostReview(poiId, site);
    const {getValues} = useFormContext<v.InferInput<typeof rules>>();
    const send = useSubmitHandler(() => post(getValues('rating'), getValues('description')));
    const {bottom} = useSafeAreaInsets();
    return (
      <keyboard.ScrollView
        className="flex-1 bg-white"
        contentContainerClassName="gap-5 px-4 pt-4"
        contentContainerStyle={{paddingBottom: bottom + 24}}
        bottomOffset={ROOM_FOR_BUTTON}
        keyboardShouldPersistTaps="handled"
      >
        <StatusBar barStyle="dark-content" />
        <Paragraph>{messageId('add-review.subtitle')}</Paragraph>
        <PoiTeaser {...site} />
        <FormRating name="rating" label="add-review.ratingTitle" />
        <FormTextInput
          name="description"
          label="add-review.description"
          placeholder="add-review.descriptionPlaceholder"
          autoCapitalize="sentences"
          maxLength={450}
          isMultiline
        />
        <View className="items-end">
          <FormSubmitButton
            kind="ctaPrimary"
            shape="squircle"
            errorFields={['description', 'rating']}
            isDisabled={isPosting}
            isLoading={isPosting}
            onPress={send}
          >
            {messageId('add-review.form-submit')}
          </FormSubmitButton>
        </View>
      </keyboard.ScrollView>
    );
  }),
);

/** Space between the text field and the keyboard, so that the submit button stays visible. */
const ROOM_FOR_BUTTON = 90;
