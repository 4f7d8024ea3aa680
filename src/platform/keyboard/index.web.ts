import {Fragment} from 'react';
import {ScrollView} from 'react-native';
import type {Keyboard} from './types';

/** Browsers scroll to the focused field by themselves. */
export const keyboard: Keyboard = {
  Provider: Fragment,
  ScrollView,
  focusNextField() {
    const fields = [...document.querySelectorAll<HTMLElement>('input, textarea')].filter(
      // Covered screens are still in the document, but hidden.
      (field) => field.checkVisibility() && !field.matches(':disabled, [readonly]'),
    );
    fields[fields.indexOf(document.activeElement as HTMLElement) + 1]?.focus();
  },
};
