import type {ComponentProps} from 'react';
import {FormPasswordInput} from '@/ui/form/formFields';

/** A password field without its own margin, for pages that space their fields with `gap`. */
export const PasswordField = (props: ComponentProps<typeof FormPasswordInput>) => (
  <FormPasswordInput style={withoutMargin} {...props} />
);

/** The fields `password` and `confirmPassword` of a form. */
export const NewPasswordFields = () => (
  <>
    <PasswordField
      name="password"
      label="create-account.details.password.label"
      autoComplete="new-password"
      returnKeyType="next"
    />
    <PasswordField
      name="confirmPassword"
      label="create-account.details.password.confirm.label"
      autoComplete="new-password"
    />
  </>
);

const withoutMargin = {marginBottom: 0};
