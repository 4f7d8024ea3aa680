import type {ComponentProps} from 'react';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {FormSubmitButton} from '@/ui/form/formFields';
import {leaveField} from '@/ui/form/leaveField';

type Props = ComponentProps<typeof FormSubmitButton> & {onPress: () => void};

/** The one main action of a form. It can't be pressed again while it is under way. */
export function MainButton({isDisabled, isLoading, onPress, ...rest}: Props) {
  const send = useOneAtATime(async () => {
    await leaveField();
    onPress();
  });
  return (
    <FormSubmitButton
      kind="ctaPrimary"
      shape="squircle"
      isDisabled={isDisabled || isLoading}
      isLoading={isLoading}
      onPress={() => void send()}
      {...rest}
    />
  );
}
