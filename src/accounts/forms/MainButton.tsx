import type {ComponentProps} from 'react';
import {FormSubmitButton} from '@/ui/form/formFields';
import {useSubmitHandler} from '@/ui/form/useSubmitHandler';

type Props = ComponentProps<typeof FormSubmitButton> & {onPress: () => void};

/** The submit button of a form. It can't be pressed again while the request is running. */
export function MainButton({isDisabled, isLoading, onPress, ...rest}: Props) {
  const send = useSubmitHandler(onPress);
  return (
    <FormSubmitButton
      kind="ctaPrimary"
      shape="squircle"
      isDisabled={isDisabled || isLoading}
      isLoading={isLoading}
      onPress={send}
      {...rest}
    />
  );
}
