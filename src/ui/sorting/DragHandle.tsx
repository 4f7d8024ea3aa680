import {View} from 'react-native';
import Sortable from 'react-native-sortables';
import {cn} from '../cn';
import {Icon} from '../Icon';

type Props = {
  /** What screen readers call the handle. */
  label: string;
  className?: string;
};

/** Moves its row in a `SortableList` at once. Touches on the rest of the row scroll the page. */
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
