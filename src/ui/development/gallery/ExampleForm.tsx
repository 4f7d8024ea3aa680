import {View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import * as v from 'valibot';
import type {MessageId} from '@/i18n/messageIds';
import {messageId} from '@/i18n/messageIds';
import {
  FormCheckbox,
  FormImageUpload,
  FormPasswordInput,
  FormRadioButton,
  FormRating,
  FormSubmitButton,
  FormTextInput,
} from '../../form/formFields';
import {emailAddress, requiredText} from '../../form/rules';
import {withForm} from '../../form/withForm';
import {toast} from '../../toast';

const rules = v.pipe(
  v.object({
    email: emailAddress,
    password: requiredText,
    repeated: requiredText,
    review: requiredText,
    view: v.string(),
    agrees: v.pipe(v.boolean(), v.literal(true)),
    rating: v.pipe(
      v.number(),
      v.minValue(1, 'add-review.rating.error-message' satisfies MessageId),
    ),
    photo: v.pipe(
      v.nullable(v.string()),
      v.string('forms.errors.generic.required' satisfies MessageId),
    ),
  }),
  v.forward(
    v.partialCheck(
      [['password'], ['repeated']],
      ({password, repeated}) => password === repeated,
      'forms.errors.password.nomatch' satisfies MessageId,
    ),
    ['repeated'],
  ),
);

const initialValues = {
  email: '',
  password: '',
  repeated: '',
  review: '',
  view: 'map',
  agrees: false,
  rating: 0,
  photo: null,
};

/** How a screen puts its form together. */
export const ExampleForm = withForm(
  rules,
  initialValues,
)(() => {
  const {getValues} = useFormContext<v.InferInput<typeof rules>>();
  return (
    <View role="region" aria-label="Example" className="w-full gap-4 rounded-[20px] bg-white p-4">
      <FormTextInput
        name="email"
        label="create-account.email.label"
        placeholder="create-account.email.placeholder"
        inputMode="email"
        autoComplete="email"
        returnKeyType="next"
      />
      <View>
        <FormPasswordInput
          name="password"
          label="create-account.details.password.label"
          autoComplete="new-password"
          returnKeyType="next"
        />
        <FormPasswordInput
          name="repeated"
          label="create-account.details.password.confirm.label"
          autoComplete="new-password"
          returnKeyType="next"
        />
      </View>
      <FormRating name="rating" label="add-review.ratingTitle" />
      <FormTextInput
        name="review"
        label="add-review.description"
        placeholder="add-review.descriptionPlaceholder"
        maxLength={450}
        isMultiline
      />
      <View role="radiogroup" className="gap-6">
        <FormRadioButton name="view" value="map">
          {messageId('app.search.viewmode.option.map')}
        </FormRadioButton>
        <FormRadioButton name="view" value="satellite">
          {messageId('app.search.viewmode.option.satellite')}
        </FormRadioButton>
      </View>
      <FormCheckbox name="agrees" containerStyle={{marginVertical: 8}}>
        {messageId('delete-account.confirmation')}
      </FormCheckbox>
      <FormImageUpload name="photo" />
      <FormSubmitButton
        kind="primary"
        shape="squircle"
        errorFields={Object.keys(initialValues)}
        onPress={() => toast.show({type: 'success', text1: getValues('email')})}
      >
        {messageId('add-review.form-submit')}
      </FormSubmitButton>
    </View>
  );
});
