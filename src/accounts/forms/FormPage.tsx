import type {ReactNode} from 'react';
import {StatusBar} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {keyboard} from '@/platform/keyboard';
import {testProperties} from '@/ui/testProperties';

type Props = {
  /** For test tools. */
  id?: string;
  children: ReactNode;
};

/** A page for a form, below a header. It keeps the focused field above the keyboard. */
export function FormPage({id, children}: Props) {
  const {bottom} = useSafeAreaInsets();
  return (
    <keyboard.ScrollView
      className="flex-1 bg-white"
      contentContainerClassName="grow gap-6 px-4 pt-6"
      contentContainerStyle={{paddingBottom: bottom + 24}}
      bottomOffset={24}
      // Otherwise the first tap on a button would only put the keyboard away.
      keyboardShouldPersistTaps="handled"
      {...(id && testProperties(id, true))}
    >
      <StatusBar barStyle="dark-content" />
      {children}
    </keyboard.ScrollView>
  );
}
