import {useRef} from 'react';
import {Keyboard, type ScrollView} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {IS_IOS} from '@/core/platformFlags';
import type {DetailsValues} from './detailsRules';

/** Saves the form around it, or shows what is wrong with the name. */
export function useSubmit(save: (name: string) => Promise<void>) {
  const scroller = useRef<ScrollView>(null);
  const {handleSubmit} = useFormContext<DetailsValues>();
  const showName = () => scroller.current?.scrollTo({y: 0});
  const submit = () => {
    // The message waits until the field is left.
    Keyboard.dismiss();
    const send = handleSubmit(({name}) => save(name.trim()), showName);
    setTimeout(() => void send(), IS_IOS ? CORRECTION : 0);
  };
  return {scroller, submit};
}

/** In ms. An iPhone corrects the last word when the field is left. */
const CORRECTION = 50;
