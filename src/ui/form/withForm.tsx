import type {ComponentType} from 'react';
import {valibotResolver} from '@hookform/resolvers/valibot';
import {FormProvider, useForm, type DefaultValues, type FieldValues} from 'react-hook-form';
import type {GenericSchema} from 'valibot';

/**
 * Wraps a screen in a form. The values are lost when the screen unmounts. `useFormContext` reads
 * and sets its values. The error messages in `schema` are message ids. If `initialValues` is a
 * function, it is called as a hook with the screen's props, and only its first result counts.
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
        // Otherwise, rules that compare two fields would not run until every single field is valid.
        criteriaMode: 'all',
      });
      return (
        <FormProvider {...form}>
          <Screen {...props} />
        </FormProvider>
      );
    };
