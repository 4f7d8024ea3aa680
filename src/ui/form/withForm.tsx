import type {ComponentType} from 'react';
import {valibotResolver} from '@hookform/resolvers/valibot';
import {FormProvider, useForm, type DefaultValues, type FieldValues} from 'react-hook-form';
import type {GenericSchema} from 'valibot';

/**
 * Puts a form around a screen: new with each screen that opens, gone when it closes. Rules name
 * their failure by a message id. The screen reads and sets values with `useFormContext`. Initial values
 * that depend on what is open come from a hook, which gets the screen's properties; only its first ones
 * count.
 */
export const withForm =
  <Values extends FieldValues, Given extends object = object>(
    schema: GenericSchema<Values, unknown>,
    initialValues: DefaultValues<Values> | ((props: Given) => DefaultValues<Values>),
  ) =>
  <Props extends Given>(Screen: ComponentType<Props>) =>
    function FormScreen(props: Props) {
      const form = useForm({
        resolver: valibotResolver(schema),
        defaultValues: typeof initialValues === 'function' ? initialValues(props) : initialValues,
        // Otherwise rules that compare fields would wait until every single field is right.
        criteriaMode: 'all',
      });
      return (
        <FormProvider {...form}>
          <Screen {...props} />
        </FormProvider>
      );
    };
