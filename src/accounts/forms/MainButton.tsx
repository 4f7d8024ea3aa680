import type {ComponentProps} from 'react';
import {Keyboard} from 'react-native';
import {FormSubmitButton} from '@/ui/form/formFields';

type Props = ComponentProps<typeof FormSubmitButton> & {onPress: () => void};

/** The one main action of a form. It can't be pressed again while it is under way. */
export const MainButton = ({isDisabled, isLoading, onPress, ...rest}: Props) => (
  <FormSubmitButton
    kind="ctaPrimary"
    shape="squircle"
    isDisabled={isDisabled || isLoading}
    isLoading={isLoading}
    onPress={() => {
      // Errors show only beside fields that are not in use, and on phones a button leaves them in use.
      Keyboard.dismiss();
      onPress();
    }}
    {...rest}
  />
);
