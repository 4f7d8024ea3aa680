export type SwitchProps = {
  /** What screen readers call it. */
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
};
