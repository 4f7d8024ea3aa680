import type {ComponentProps} from 'react';
import {FormSubmitButton} from '@/ui/form/formFields';
import {useSend} from '@/ui/form/useSend';

type Props = ComponentProps<typeof FormSubmitButton> & {onPress: () => void};

/** The one main action of a form. It can't be pressed again while it is under way. */
export function MainButton({isDisabled, isLoading, onPress, ...rest}: Props) {
  const send = useSend(onPress);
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
