import {Fragment} from 'react';
import {ScrollView} from 'react-native';
import type {Keyboard} from './types';

/** Browsers keep the focused field in sight by themselves. */
export const keyboard: Keyboard = {
  Provider: Fragment,
  ScrollView,
  focusNextField() {
    const fields = [...document.querySelectorAll<HTMLElement>('input, textarea')].filter(
      // Screens below this one are still there, unseen.
      (field) => field.checkVisibility() && !field.matches(':disabled, [readonly]'),
    );
    fields[fields.indexOf(document.activeElement as HTMLElement) + 1]?.focus();
  },
};
