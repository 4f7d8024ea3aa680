import type {ComponentProps} from 'react';
import {FormSubmitButton} from '@/ui/form/formFields';

type Props = ComponentProps<typeof FormSubmitButton>;

/** The one main action of a form. It can't be pressed again while it is under way. */
export const MainButton = ({isDisabled, isLoading, ...rest}: Props) => (
  <FormSubmitButton
    kind="ctaPrimary"
    shape="squircle"
    isDisabled={isDisabled || isLoading}
    isLoading={isLoading}
    {...rest}
  />
);
