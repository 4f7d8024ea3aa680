import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';

type Props = {
  /** Already translated, not a message id. */
  text: string;
  selected: boolean;
  onSelectNumberOfReviews: () => void;
};

/** A button for one of several short options in a row, not only for numbers of reviews. */
export const NumberOfReviews = ({text, selected, onSelectNumberOfReviews}: Props) => (
  <Touchable
    aria-pressed={selected}
    accessibilityState={{selected}}
    className={cn(
      'min-h-10 flex-1 items-center justify-center rounded-[20px] bg-white',
      selected ? 'border-2 border-brand-tr-green p-1' : 'border border-ui-outline p-[5px]',
    )}
    onPress={onSelectNumberOfReviews}
  >
    <Text weight={selected ? 'semibold' : 'normal'} className="text-center text-[13px]">
      {text}
    </Text>
  </Touchable>
);
