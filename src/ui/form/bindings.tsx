import type {ComponentType} from 'react';
import {useFormContext, useFormState, useWatch} from 'react-hook-form';
import {dynamicId} from '@/i18n/messageIds';
import type {Message} from './message';

/**
 * Each of these functions binds a field component to one value of the surrounding form, by its
 * `name`. Props that the screen passes override those from the form.
 */
export const withFormTextInput = bindField(({value, touchedError, setValue, markTouched}) => ({
  value: value as string | undefined,
  onChange: (text: string) => setValue(text, {marksTouched: true}),
  onBlur: markTouched,
  error: touchedError,
}));

export const withFormCheckbox = bindField(({value, touchedError, getLatestValue, setValue}) => ({
  isChecked: !!value,
  onChange: () => setValue(!getLatestValue(), {marksTouched: true}),
  error: touchedError,
}));

export const withFormRadioButton = bindField(
  ({value, touchedError, setValue}, own: {value?: unknown}) => ({
    isChecked: value === own.value,
    onChange: () => setValue(own.value),
    error: touchedError,
  }),
);

// Stars and photos show their error even if the traveller hasn't touched them yet.
export const withFormRating = bindField(({error, setValue}) => ({
  updateRating: (count: number) => setValue(count),
  error,
}));

export const withFormImageUpload = bindField(({error, setValue}) => ({
  onChange: (photo: string | null) => setValue(photo),
  error,
}));

/** The `type` of an error that the values didn't cause: the form can be sent again unchanged. */
export const TRY_AGAIN = 'tryAgain';

type SubmitProps = {
  /**
   * Names of fields, as a list or separated by commas. The button is disabled while one of them has
   * an error, even a hidden one, unless the error has the type `TRY_AGAIN`.
   */
  errorFields?: readonly string[] | string;
  isDisabled?: boolean;
};

/** Keeps the members of a union apart: a merged type would accept any text as a message id. */
type OtherProps<Props> = Props extends unknown ? Omit<Props, 'isDisabled'> : never;

/** Disables the button until something in the form has changed. Doesn't submit the form. */
export const withFormSubmitButton = <Props extends {isDisabled?: boolean}>(
  Button: ComponentType<Props>,
) =>
  function FormSubmitButton({
    errorFields = [],
    isDisabled = false,
    ...rest
  }: OtherProps<Props> & SubmitProps) {
    const {errors, isDirty} = useFormState();
    const names = typeof errorFields === 'string' ? errorFields.split(',') : errorFields;
    const fieldErrors = names.map((name) => errors[name.trim()]);
    const hasErrors = fieldErrors.some((error) => error && error.type !== TRY_AGAIN);
    return (
      <Button {...(rest as unknown as Props)} isDisabled={isDisabled || !isDirty || hasErrors} />
    );
  };

type FormFieldState = ReturnType<typeof useFormField>;

function useFormField(name: string) {
  const {control, getValues, getFieldState, setValue, trigger} = useFormContext();
  const formState = useFormState({control, name});
  const state = getFieldState(name, formState);
  const error = state.error?.message ? dynamicId(state.error.message) : undefined;
  const getLatestValue = (): unknown => getValues(name);
  const changeValue = (value: unknown, {marksTouched = false} = {}) => {
    setValue(name, value, {shouldDirty: true, shouldTouch: marksTouched});
    // Validates the new value, and the whole form, because some rules compare two fields.
    void trigger();
  };
  return {
    value: useWatch({control, name}) as unknown,
    getLatestValue,
    error,
    /** The error, but only after the traveller has touched the field or submitted the form. */
    touchedError: state.isTouched || formState.isSubmitted ? error : undefined,
    setValue: changeValue,
    markTouched: () => changeValue(getLatestValue(), {marksTouched: true}),
  };
}

type BoundFieldProps<Props, FormProps> = Omit<Props, keyof FormProps> &
  Partial<Pick<Props, keyof FormProps & keyof Props>> & {name: string; error?: Message};

function bindField<FormProps extends {error?: Message}, Own = unknown>(
  getProps: (field: FormFieldState, own: Own) => FormProps,
) {
  return <Props extends object>(Field: ComponentType<Props>) =>
    function FormField({name, ...own}: BoundFieldProps<Props, FormProps>) {
      const given = getProps(useFormField(name), own as Own);
      const props = {...given, ...own, error: own.error ?? given.error};
      return <Field {...(props as unknown as Props)} />;
    };
}
