import * as v from 'valibot';
import type {MessageId} from '@/i18n/messageIds';
import {emailAddress, requiredText} from '@/ui/form/rules';
import {withForm} from '@/ui/form/withForm';
import {isStrongPassword} from './passwordRule';

const newPassword = v.pipe(
  requiredText,
  v.check(isStrongPassword, 'forms.errors.password.notvalid' satisfies MessageId),
);

const newPasswords = v.pipe(
  v.object({password: newPassword, confirmPassword: v.string()}),
  v.forward(
    // A `rawCheck`, because there are two possible messages.
    v.rawCheck(({dataset, addIssue}) => {
      const {password, confirmPassword} = dataset.value as Passwords;
      if (password !== confirmPassword) {
        addIssue({message: 'forms.errors.password.nomatch' satisfies MessageId});
      } else if (!confirmPassword) {
        addIssue({message: 'forms.errors.generic.required' satisfies MessageId});
      }
    }),
    ['confirmPassword'],
  ),
);
type Passwords = {password: string; confirmPassword: string};

const loginRules = v.object({email: emailAddress, password: requiredText});

const resetPasswordRules = v.intersect([v.object({email: emailAddress}), newPasswords]);

const GENDERS = ['MALE', 'FEMALE', 'OTHER'] as const;

const createAccountRules = v.intersect([
  v.object({
    emailAddress,
    // The message is empty, because no screen shows it.
    privacyStatement: v.pipe(v.boolean(), v.literal(true, '')),
    screenName: v.pipe(v.string(), v.trim(), requiredText),
    firstName: requiredText,
    lastName: requiredText,
    gender: v.pipe(
      v.nullable(v.picklist(GENDERS)),
      v.picklist(GENDERS, 'forms.errors.generic.required' satisfies MessageId),
    ),
  }),
  newPasswords,
]);

/** The types for screens: `useFormContext<LoginValues>()`. */
export type LoginValues = v.InferInput<typeof loginRules>;
export type ResetPasswordValues = v.InferInput<typeof resetPasswordRules>;
export type CreateAccountValues = v.InferInput<typeof createAccountRules>;

/** Each wraps a screen in its own form. Screens never share values, not even in the same flow. */
export const LoginForm = withForm(loginRules, {email: '', password: ''});

export const ResetPasswordForm = withForm(resetPasswordRules, {
  email: '',
  password: '',
  confirmPassword: '',
});

export const CreateAccountForm = withForm(createAccountRules, {
  emailAddress: '',
  privacyStatement: false,
  screenName: '',
  password: '',
  confirmPassword: '',
  firstName: '',
  lastName: '',
  gender: null,
});
