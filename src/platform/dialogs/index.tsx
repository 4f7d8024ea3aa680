import {ActionSheetIOS, Alert as SystemAlert, Platform, type AlertButton} from 'react-native';
import type {Alert, ShowActionSheet} from './types';

export const alert: Alert = (title, message, buttons, options) => {
  SystemAlert.alert(title, message, buttons, options);
  return () => {};
};

export const showActionSheet: ShowActionSheet = (
  entries,
  {title = '', message, cancel = 'Cancel'} = {},
) =>
  new Promise((resolve) => {
    if (Platform.OS === 'ios') {
      ActionSheetIOS.showActionSheetWithOptions(
        {
          title: title || undefined,
          message,
          options: [...entries, cancel],
          cancelButtonIndex: entries.length,
        },
        (index) => resolve(index < entries.length ? index : undefined),
      );
      return;
    }
    const onCancel = () => resolve(undefined);
    const buttons = entries.map((text, index): AlertButton => ({
      text,
      onPress: () => resolve(index),
    }));
    SystemAlert.alert(
      title,
      message,
      [{text: cancel, style: 'cancel', onPress: onCancel}, ...buttons],
      {
        cancelable: true,
        onDismiss: onCancel,
      },
    );
  });

/** Phones draw their dialogs themselves. */
export const DialogHost = () => null;
