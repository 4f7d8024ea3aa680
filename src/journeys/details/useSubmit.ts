import {useRef} from 'react';
import type {ScrollView} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useSend} from '@/ui/form/useSend';
import {toast} from '@/ui/toast';
import type {DetailsValues} from './detailsRules';

/** Submits the surrounding form, or scrolls up to the name if it is invalid. */
export function useSubmit(save: (name: string) => Promise<void>) {
  const scroller = useRef<ScrollView>(null);
  const {handleSubmit} = useFormContext<DetailsValues>();
  const showName = () => scroller.current?.scrollTo({y: 0});
  const submit = useSend(() => {
    // It may still say why the last try failed.
    toast.hide();
    return handleSubmit(({name}) => save(name.trim()), showName)();
  });
  return {scroller, submit};
}
