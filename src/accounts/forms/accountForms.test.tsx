import {act, render} from '@testing-library/react-native';
import {useFormContext, type FieldErrors, type UseFormReturn} from 'react-hook-form';
import {
  CreateAccountForm,
  ResetPasswordForm,
  type CreateAccountValues,
  type ResetPasswordValues,
} from './accountForms';

const REQUIRED = 'forms.errors.generic.required';
const INCORRECT = 'forms.errors.email.incorrect';
const WEAK = 'forms.errors.password.notvalid';
const NO_MATCH = 'forms.errors.password.nomatch';

/** Validates these values, and returns the error message of each field. */
const validate = async <Values extends object>(
  withForm: typeof CreateAccountForm,
  values: Partial<Values>,
) => {
  let form!: UseFormReturn;
  let errors!: FieldErrors;
  const Screen = withForm(() => {
    form = useFormContext();
    errors = form.formState.errors;
    return null;
  });
  render(<Screen />);
  expect(errors).toEqual({});
  await act(async () => {
    Object.entries(values).forEach(([name, value]) => form.setValue(name, value));
    await form.trigger();
  });
  return Object.fromEntries(Object.entries(errors).map(([name, error]) => [name, error?.message]));
};

test.each([
  ['Camper-1', undefined],
  ['Camper1!ö ?', undefined],
  ['Campe-1', WEAK],
  ['Camper1? /', WEAK],
  ['Éamper-11', WEAK],
  ['CAMPER-11', WEAK],
  ['Camper-one', WEAK],
  ['Camper-2030\nCamper-2030', WEAK],
  ['', REQUIRED],
])('validates the password %j', async (password, message) => {
  const values = {email: 'anna@tarvio.example', password, confirmPassword: password || 'x'};
  const {password: found} = await validate<ResetPasswordValues>(ResetPasswordForm, values);
  expect(found).toBe(message);
});

test.each([
  ["o'brien@example.ie", undefined],
  ['anna+camper@mail.tarvio.example', undefined],
  ['anna@tarvio', INCORRECT],
  ['anna@tarvio.', INCORRECT],
  ['anna tarvio.example', INCORRECT],
  ['', REQUIRED],
])('validates the address %j', async (email, message) => {
  const {email: found} = await validate<ResetPasswordValues>(ResetPasswordForm, {email});
  expect(found).toBe(message);
});

test.each([
  ['a weak password', 'weak', 'other', NO_MATCH],
  ['a good password', 'Camper-2030', '', NO_MATCH],
  ['no password', '', '', REQUIRED],
  ['a weak password correctly', 'weak', 'weak', undefined],
])('validates the confirmation of %s', async (_, password, confirmPassword, message) => {
  // The empty address must not keep the passwords from being compared.
  const errors = await validate<ResetPasswordValues>(ResetPasswordForm, {
    password,
    confirmPassword,
  });
  expect(errors).toMatchObject({email: REQUIRED});
  expect(errors.confirmPassword).toBe(message);
});

test('requires all fields of a new account, and has no message for a missing consent', async () => {
  expect(await validate<CreateAccountValues>(CreateAccountForm, {emailAddress: 'anna@'})).toEqual({
    emailAddress: INCORRECT,
    privacyStatement: '',
    screenName: REQUIRED,
    password: REQUIRED,
    confirmPassword: REQUIRED,
    firstName: REQUIRED,
    lastName: REQUIRED,
    gender: REQUIRED,
  });
});
