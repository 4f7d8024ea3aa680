export type SwitchProps = {
  /** What screen readers call the switch. */
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
};
