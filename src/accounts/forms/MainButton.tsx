import type {ComponentProps} from 'react';
import {FormSubmitButton} from '@/ui/form/formFields';

/** The one main action of a form. */
export const MainButton = (props: ComponentProps<typeof FormSubmitButton>) => (
  <FormSubmitButton kind="ctaPrimary" shape="squircle" {...props} />
);
