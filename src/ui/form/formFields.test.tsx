import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useFormContext, type UseFormReturn} from 'react-hook-form';
import * as v from 'valibot';
import {IntlProvider} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import messages from '@/i18n/messages/en';
import {photos} from '@/platform/photos';
import {TRY_AGAIN} from './bindings';
import {
  FormCheckbox,
  FormImageUpload,
  FormPasswordInput,
  FormRadioButton,
  FormRating,
  FormSubmitButton,
  FormTextInput,
} from './formFields';
import {emailAddress, requiredText} from './rules';
import {withForm} from './withForm';

const schema = v.pipe(
  v.object({
    email: emailAddress,
    password: requiredText,
    repeated: v.string(),
    agrees: v.boolean(),
    guests: v.union([v.number(), v.string()]),
    rating: v.pipe(v.number(), v.minValue(1, 'add-review.rating.error-message')),
    photo: v.pipe(v.nullable(v.string()), v.string('forms.errors.generic.required')),
  }),
  v.forward(
    v.partialCheck(
      [['password'], ['repeated']],
      ({password, repeated}) => password === repeated,
      'forms.errors.password.nomatch',
    ),
    ['repeated'],
  ),
);

const REQUIRED = messages['forms.errors.generic.required'];
const WRONG_EMAIL = messages['forms.errors.email.incorrect'];
const NO_MATCH = messages['forms.errors.password.nomatch'];
const NO_STARS = messages['add-review.rating.error-message'];

let form: UseFormReturn<v.InferInput<typeof schema>>;
const onSubmit = jest.fn();
beforeEach(() => onSubmit.mockClear());

const Form = withForm(schema, {
  email: '',
  password: '',
  repeated: '',
  agrees: false,
  guests: 0,
  rating: 0,
  photo: null,
})(({errorFields = []}: {errorFields?: string[] | string}) => {
  form = useFormContext();
  return (
    <>
      <FormTextInput name="email" placeholder="create-account.email.label" />
      <FormPasswordInput name="password" placeholder="create-account.details.password.label" />
      <FormPasswordInput
        name="repeated"
        placeholder="create-account.details.password.confirm.label"
      />
      <FormCheckbox name="agrees">{messageId('delete-account.confirmation')}</FormCheckbox>
      <FormRadioButton name="guests" value={1}>
        {messageId('general.button.save')}
      </FormRadioButton>
      <FormRadioButton name="guests" value="1">
        {messageId('general.button.skip')}
      </FormRadioButton>
      <FormRating name="rating" />
      <FormImageUpload name="photo" />
      <FormSubmitButton errorFields={errorFields} onPress={onSubmit}>
        {messageId('add-review.form-submit')}
      </FormSubmitButton>
    </>
  );
});

const open = (errorFields?: string[] | string) =>
  render(
    <IntlProvider locale="en" messages={messages}>
      <Form errorFields={errorFields} />
    </IntlProvider>,
  );
const email = () => screen.getByPlaceholderText(messages['create-account.email.label']);
const password = () =>
  screen.getByPlaceholderText(messages['create-account.details.password.label']);
const repeated = () =>
  screen.getByPlaceholderText(messages['create-account.details.password.confirm.label']);
/** Fires events and waits for the errors, which appear a moment later. */
const fireAndWait = (...events: (() => void)[]) =>
  act(async () => events.forEach((event) => event()));
const type = (field: () => Parameters<typeof fireEvent>[0], text: string) => () =>
  fireEvent.changeText(field(), text);

it('shows the error of a text field only after it has lost the focus', async () => {
  open();
  expect(screen.queryByRole('alert')).toBeNull();
  await fireAndWait(() => fireEvent(email(), 'focus'), type(email, 'marit'));
  expect(screen.queryByText(WRONG_EMAIL)).toBeNull();
  await fireAndWait(() => fireEvent(email(), 'blur'));
  expect(screen.getByText(WRONG_EMAIL)).toBeVisible();
  expect(email()).toHaveProp('accessibilityHint', WRONG_EMAIL);
});

it('reports an empty text only after its field was touched, but missing stars and photos at once', async () => {
  open();
  await fireAndWait(type(password, 'Summer-1'));
  expect(screen.getAllByText(REQUIRED)).toHaveLength(1);
  expect(screen.getByText(NO_STARS)).toBeVisible();
  await fireAndWait(() => fireEvent(email(), 'blur'));
  expect(screen.getAllByText(REQUIRED)).toHaveLength(2);
  await fireAndWait(() => fireEvent.press(screen.getByRole('radio', {name: 'Average'})));
  expect(screen.queryByText(NO_STARS)).toBeNull();
  expect(screen.getByText('Average')).toBeVisible();
  expect(form.getValues('rating')).toBe(3);
});

it('validates the latest values of all fields', async () => {
  open();
  await fireAndWait(type(email, 'marit'), type(email, 'marit@example.org'));
  expect(screen.queryByText(WRONG_EMAIL)).toBeNull();
  await fireAndWait(type(password, 'Summer-1'), type(repeated, 'Winter-1'));
  expect(screen.getByText(NO_MATCH)).toBeVisible();
  await fireAndWait(type(password, 'Winter-1'));
  expect(screen.queryByText(NO_MATCH)).toBeNull();
});

it('keeps an error that the screen has set until the next change', async () => {
  open();
  await fireAndWait(type(email, 'marit@example.org'));
  await fireAndWait(() => form.setError('email', {message: 'forms.errors.email.duplicate'}));
  expect(screen.getByText(messages['forms.errors.email.duplicate'])).toBeVisible();
  await fireAndWait(type(password, 'Summer-1'));
  expect(screen.queryByText(messages['forms.errors.email.duplicate'])).toBeNull();
});

it('toggles the check box on each of two quick presses', async () => {
  open();
  const box = screen.getByRole('checkbox');
  await fireAndWait(
    () => fireEvent.press(box),
    () => fireEvent.press(box),
  );
  expect(box).not.toBeChecked();
  await fireAndWait(() => fireEvent.press(box));
  expect(box).toBeChecked();
});

it('checks only the radio button whose value has the same type', async () => {
  open();
  const [number, text] = screen.getAllByRole('radio');
  await fireAndWait(() => fireEvent.press(number!));
  expect(number).toBeChecked();
  expect(text).not.toBeChecked();
});

it.each([
  ['a list', ['email', 'password']],
  ['one text', 'email , password'],
])('submits a changed form without errors in the fields named by %s', async (_, errorFields) => {
  open(errorFields);
  const press = () => fireEvent.press(screen.getByText(messages['add-review.form-submit']));
  press();
  await fireAndWait(type(email, 'marit@example.org'));
  press();
  expect(onSubmit).not.toHaveBeenCalled();
  await fireAndWait(type(password, 'Summer-1'));
  press();
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

it.each([
  ['a temporary error', TRY_AGAIN, 1],
  ['a rejected value', 'refused', 0],
])('allows or prevents a second submit without changes after %s', async (_, errorType, count) => {
  open('email');
  await fireAndWait(type(email, 'marit@example.org'));
  await fireAndWait(() => form.setError('email', {type: errorType, message: 'error.general'}));
  fireEvent.press(screen.getByText(messages['add-review.form-submit']));
  expect(onSubmit).toHaveBeenCalledTimes(count);
});

it('accepts one photo, and reports it as missing after it is removed', async () => {
  const info = jest.spyOn(console, 'info').mockImplementation();
  const pick = () => fireEvent.press(screen.getByText(messages['add-photos.buttonUpload']));
  const photo = {uri: 'file:///a.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9};
  open();
  jest.mocked(photos.pick).mockResolvedValueOnce(undefined);
  await fireAndWait(pick);
  expect(info).toHaveBeenCalledWith('Upload photo error', expect.anything());
  expect(form.getValues('photo')).toBeNull();

  jest.mocked(photos.pick).mockResolvedValueOnce({...photo, base64: 'abc'});
  await fireAndWait(pick);
  expect(form.getValues('photo')).toBe('abc');
  expect(screen.queryByText(messages['add-photos.buttonUpload'])).toBeNull();

  await fireAndWait(() => fireEvent.press(screen.getByRole('button', {name: 'Delete'})));
  expect(form.getValues('photo')).toBeNull();
  expect(screen.getByText(REQUIRED)).toBeVisible();
  expect(screen.getByText(messages['add-photos.buttonCamera'])).toBeVisible();
});
