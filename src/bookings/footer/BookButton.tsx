import {useWindowDimensions} from 'react-native';
import {TRButton} from '@/ui/buttons/TRButton';
import type {IconName} from '@/ui/Icon';

type Props = {
  /** Already translated. */
  title: string;
  iconTrailing?: IconName;
  disabled?: boolean;
  onPress?: () => void;
};

/** Button of the booking bar. Narrow windows hide its calendar icon to leave room for the price. */
export const BookButton = (props: Props) => (
  <TRButton
    variant="CTA"
    className="mt-3"
    iconLeading={useWindowDimensions().width < 390 ? undefined : 'calendar'}
    {...props}
  />
);
