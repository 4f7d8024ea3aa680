import {Switch as SystemSwitch} from 'react-native';
import type {SwitchProps} from './switchProps';

/** The phone's own switch, in the app's colours. */
export const Switch = ({label, isOn, onChange}: SwitchProps) => (
  <SystemSwitch
    accessibilityLabel={label}
    value={isOn}
    onValueChange={onChange}
    trackColor={trackColor}
    thumbColor="white"
    ios_backgroundColor={trackColor.false}
  />
);

const trackColor = {true: '#0C8746', false: '#767577'};
