/** One entry of a picker. Browsers give back only texts, so the key is one. */
export type PickerItem = {key: string; label: string};

export type ChoicesProps = {
  /** What screen readers call the picker. */
  label: string;
  items: readonly PickerItem[];
  selected: string;
  onPick: (key: string) => void;
};

export type DropDownProps = ChoicesProps & {onOpen?: () => void};

export type DateFieldProps = {
  /** What screen readers call the field. */
  label: string;
  /** The value as the traveller reads it. */
  shown: string;
  value: Date;
  minimumDate?: Date;
  onChange: (date: Date) => void;
  /** Of the iPhone's picker; the others bring their own. */
  texts: {title: string; cancel: string; confirm: string};
};
