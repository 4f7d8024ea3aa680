import {useRef} from 'react';
import type {ScrollView} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useSubmitHandler} from '@/ui/form/useSubmitHandler';
import {toast} from '@/ui/toast';
import type {DetailsValues} from './detailsRules';

/** Submits the surrounding form, or scrolls up to the name if it is invalid. */
export function useSubmit(save: (name: string) => Promise<void>) {
  const scrollRef = useRef<ScrollView>(null);
  const {handleSubmit} = useFormContext<DetailsValues>();
  const scrollToName = () => scrollRef.current?.scrollTo({y: 0});
  const submit = useSubmitHandler(() => {
    // A toast may still show the error of the last attempt.
    toast.hide();
    return handleSubmit(({name}) => save(name.trim()), scrollToName)();
  });
  return {scrollRef, submit};
}
