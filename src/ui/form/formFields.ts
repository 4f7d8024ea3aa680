import {Button} from '../buttons/Button';
import {
  withFormCheckbox,
  withFormImageUpload,
  withFormRadioButton,
  withFormRating,
  withFormSubmitButton,
  withFormTextInput,
} from './bindings';
import {Checkbox} from './Checkbox';
import {ImageUpload} from './ImageUpload';
import {PasswordInput} from './PasswordInput';
import {RadioButton} from './RadioButton';
import {Rating} from './Rating';
import {TextInput} from './TextInput';

/** The fields for screens inside `withForm`, each bound to the value that its `name` says. */
export const FormTextInput = withFormTextInput(TextInput);
export const FormPasswordInput = withFormTextInput(PasswordInput);
export const FormCheckbox = withFormCheckbox(Checkbox);
export const FormRadioButton = withFormRadioButton(RadioButton);
export const FormRating = withFormRating(Rating);
export const FormImageUpload = withFormImageUpload(ImageUpload);
export const FormSubmitButton = withFormSubmitButton(Button);
