import {use} from 'react';
import {View} from 'react-native';
import Sortable from 'react-native-sortables';
import {cn} from '../cn';
import {Icon} from '../Icon';
import {RowKeyContext, RowMovesContext} from './rowMoves';

type Props = {
  /** What screen readers call the handle. */
  label: string;
  className?: string;
};

/**
 * Moves its row in a `SortableList` at once. Touches on the rest of the row scroll the page. Screen
 * readers and the arrow keys move the row by one place.
 */
export function DragHandle({label, className}: Props) {
  const key = use(RowKeyContext);
  const {keys, move} = use(RowMovesContext);
  const place = keys.indexOf(key) + 1;
  const keyboard: object = {
    onKeyDown: (event: KeyboardEvent) => {
      const by = STEPS[event.key];
      if (!by) return;
      // The browser would scroll the page.
      event.preventDefault();
      move(key, by);
    },
  };
  return (
    <Sortable.Handle>
      <View
        accessible
        tabIndex={0}
        // VoiceOver offers no swipes for the role "slider".
        accessibilityRole="adjustable"
        aria-label={label}
        aria-valuemin={1}
        aria-valuemax={keys.length}
        aria-valuenow={place}
        aria-valuetext={`${place} / ${keys.length}`}
        accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
        onAccessibilityAction={({nativeEvent}) =>
          move(key, nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        {...keyboard}
        className={cn(
          'size-11 items-center justify-center web:cursor-grab web:touch-none',
          className,
        )}
      >
        <Icon name="dragdrop" />
      </View>
    </Sortable.Handle>
  );
}

const STEPS: Partial<Record<string, 1 | -1>> = {ArrowUp: -1, ArrowDown: 1};
