/** One entry of a picker. The key is a string, because browsers return only strings. */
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
  /** The value as formatted text. */
  formattedValue: string;
  value: Date;
  minimumDate?: Date;
  onChange: (date: Date) => void;
  /** Texts for the iOS picker. Other systems have their own. */
  texts: {title: string; cancel: string; confirm: string};
};
