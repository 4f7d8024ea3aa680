import {View} from 'react-native';
import Sortable from 'react-native-sortables';
import {cn} from '../cn';
import {Icon} from '../Icon';

type Props = {
  /** What screen readers call it. */
  label: string;
  className?: string;
};

/** Moves its row in a `SortableList`, by touch at once, where the rest of the row scrolls the page. */
export const DragHandle = ({label, className}: Props) => (
  <Sortable.Handle>
    <View
      accessible
      role="button"
      aria-label={label}
      className={cn(
        'size-11 items-center justify-center web:cursor-grab web:touch-none',
        className,
      )}
    >
      <Icon name="dragdrop" />
    </View>
  </Sortable.Handle>
);
