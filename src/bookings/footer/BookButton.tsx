import {useWindowDimensions} from 'react-native';
import {TRButton} from '@/ui/buttons/TRButton';
import type {IconName} from '@/ui/Icon';

type Props = {
  /** A finished text. */
  title: string;
  iconTrailing?: IconName;
  disabled?: boolean;
  onPress?: () => void;
};

/** Any way to book a site. Where the window is narrow, its calendar leaves the room to the price beside it. */
export const BookButton = (props: Props) => (
  <TRButton
    variant="CTA"
    className="mt-3"
    iconLeading={useWindowDimensions().width < 390 ? undefined : 'calendar'}
    {...props}
  />
);
