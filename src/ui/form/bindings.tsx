import type {ComponentType} from 'react';
import {useFormContext, useFormState, useWatch} from 'react-hook-form';
import {dynamicId} from '@/i18n/messageIds';
import type {Message} from './message';

/**
 * Each of these ties a field component to one named value of the form around it. What a screen
 * passes itself goes before what the form gives.
 */
export const withFormTextInput = bind(({value, touchedError, setValue, touch}) => ({
  value: value as string | undefined,
  onChange: (text: string) => setValue(text, {touches: true}),
  onBlur: touch,
  error: touchedError,
}));

export const withFormCheckbox = bind(({value, touchedError, latest, setValue}) => ({
  isChecked: !!value,
  onChange: () => setValue(!latest(), {touches: true}),
  error: touchedError,
}));

export const withFormRadioButton = bind(
  ({value, touchedError, setValue}, own: {value?: unknown}) => ({
    isChecked: value === own.value,
    onChange: () => setValue(own.value),
    error: touchedError,
  }),
);

// Stars and photos are asked for at once, whether or not the traveller has been there.
export const withFormRating = bind(({error, setValue}) => ({
  updateRating: (count: number) => setValue(count),
  error,
}));

export const withFormImageUpload = bind(({error, setValue}) => ({
  onChange: (photo: string | null) => setValue(photo),
  error,
}));

/** The `type` of an error that blames nothing entered: the same can be sent once more. */
export const TRY_AGAIN = 'tryAgain';

type SubmitProps = {
  /**
   * Names of fields, as a list or separated by commas. While one has an error, seen or not, nothing
   * can be sent, unless the error asks to try again.
   */
  errorFields?: readonly string[] | string;
  isDisabled?: boolean;
};

/** Of each kind of button by itself, or one that takes ids would take any text. */
type Others<Props> = Props extends unknown ? Omit<Props, 'isDisabled'> : never;

/** The button waits until something in the form was changed. It doesn't submit by itself. */
export const withFormSubmitButton = <Props extends {isDisabled?: boolean}>(
  Button: ComponentType<Props>,
) =>
  function FormSubmitButton({
    errorFields = [],
    isDisabled = false,
    ...rest
  }: Others<Props> & SubmitProps) {
    const {errors, isDirty} = useFormState();
    const names = typeof errorFields === 'string' ? errorFields.split(',') : errorFields;
    const found = names.map((name) => errors[name.trim()]);
    const isWrong = found.some((error) => error && error.type !== TRY_AGAIN);
    return (
      <Button {...(rest as unknown as Props)} isDisabled={isDisabled || !isDirty || isWrong} />
    );
  };

type BoundValue = ReturnType<typeof useFormField>;

function useFormField(name: string) {
  const {control, getValues, getFieldState, setValue, trigger} = useFormContext();
  const formState = useFormState({control, name});
  const state = getFieldState(name, formState);
  const error = state.error?.message ? dynamicId(state.error.message) : undefined;
  const latest = (): unknown => getValues(name);
  const write = (value: unknown, {touches = false} = {}) => {
    setValue(name, value, {shouldDirty: true, shouldTouch: touches});
    // Only now, so that the rules see the new value; and all of them, as one may compare two fields.
    void trigger();
  };
  return {
    value: useWatch({control, name}) as unknown,
    latest,
    error,
    /** For fields that complain only once the traveller has been there, or wanted to send them as they are. */
    touchedError: state.isTouched || formState.isSubmitted ? error : undefined,
    setValue: write,
    touch: () => write(latest(), {touches: true}),
  };
}

type Bound<Props, Given> = Omit<Props, keyof Given> &
  Partial<Pick<Props, keyof Given & keyof Props>> & {name: string; error?: Message};

function bind<Given extends {error?: Message}, Own = unknown>(
  give: (field: BoundValue, own: Own) => Given,
) {
  return <Props extends object>(Field: ComponentType<Props>) =>
    function FormField({name, ...own}: Bound<Props, Given>) {
      const given = give(useFormField(name), own as Own);
      const props = {...given, ...own, error: own.error ?? given.error};
      return <Field {...(props as unknown as Props)} />;
    };
}
