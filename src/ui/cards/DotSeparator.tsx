import {Text} from 'react-native';

/** Stands between two facts on one line. */
export const DotSeparator = () => (
  <Text aria-hidden className="font-radioCanada text-[14px] font-bold text-ui-text-primary">
    •
  </Text>
);
