import {useSyncExternalStore} from 'react';
import {Pressable, ScrollView, Text, View, type AlertButton} from 'react-native';
import {Modal} from '../modal';
import {queue} from './queue';
import type {Alert, ShowActionSheet} from './types';

// React Native's own alert does nothing in a browser.
export const alert: Alert = (
  title,
  message,
  buttons = [{text: 'OK'}],
  {cancelable, onDismiss = () => {}} = {},
) => queue.add({title, message, buttons, onDismiss: cancelable ? onDismiss : undefined});

export const showActionSheet: ShowActionSheet = (
  entries,
  {title = '', message, cancel = 'Cancel'} = {},
) =>
  new Promise((resolve) => {
    const onCancel = () => resolve(undefined);
    const buttons = entries.map((text, index): AlertButton => ({
      text,
      onPress: () => resolve(index),
    }));
    queue.add({
      title,
      message,
      buttons: [...buttons, {text: cancel, style: 'cancel', onPress: onCancel}],
      onDismiss: onCancel,
      isSheet: true,
    });
  });

/** Render it once, as the last child of the root component. */
export function DialogHost() {
  const dialog = useSyncExternalStore(queue.subscribe, queue.first);
  if (!dialog) return null;
  const {title, message, buttons, onDismiss, isSheet} = dialog;
  const close = (afterClose?: () => void) => {
    queue.removeFirst();
    afterClose?.();
  };
  const dismiss = onDismiss && (() => close(onDismiss));
  return (
    <Modal transparent animationType="fade" onRequestClose={dismiss} aria-label={title}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={dismiss}
        className={`flex-1 cursor-auto items-center bg-black/40 p-6 outline-none ${isSheet ? 'justify-end' : 'justify-center'}`}
      >
        <View
          role="alertdialog"
          aria-label={title}
          // Keeps presses on the dialog from closing it.
          onStartShouldSetResponder={() => true}
          className="max-h-full w-full max-w-80 gap-2 rounded-3xl bg-white p-5"
        >
          <ScrollView className="shrink grow-0" contentContainerClassName="gap-2">
            {title !== '' && (
              <Text className="font-radioCanada text-xl font-semibold">{title}</Text>
            )}
            {message !== undefined && <Text className="font-radioCanada text-base">{message}</Text>}
          </ScrollView>
          {buttons.map(({text, style, onPress}, index) => (
            <Pressable
              key={index}
              role="button"
              className="min-h-11 items-center justify-center"
              onPress={() => close(() => onPress?.())}
            >
              <Text
                className={`font-radioCanada text-base font-semibold ${style === 'destructive' ? 'text-brand-tr-orange' : 'text-ui-text-link'}`}
              >
                {text}
              </Text>
            </Pressable>
          ))}
        </View>
      </Pressable>
    </Modal>
  );
}
