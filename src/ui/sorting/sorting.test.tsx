import {fireEvent, render, screen} from '@testing-library/react-native';
import {ScrollView, Text} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {DragHandle} from './DragHandle';
import {FixedRow} from './FixedRow';
import {SortableList} from './SortableList';

const onDrop = jest.fn();

function Page() {
  const page = useAnimatedRef<ScrollView>();
  return (
    <ScrollView ref={page}>
      <SortableList
        items={['Bread', 'Milk', 'Add']}
        keyOf={(item) => item}
        scroll={page}
        onDrop={onDrop}
        renderItem={(item) =>
          item === 'Add' ? (
            <FixedRow>
              <Text>{item}</Text>
            </FixedRow>
          ) : (
            <DragHandle label={`Move ${item}`} />
          )
        }
      />
    </ScrollView>
  );
}

test('reports the dropped row and the new order', () => {
  render(<Page />);
  const order = ['Milk', 'Bread', 'Add'];
  fireEvent(screen.getByLabelText('Move Bread'), 'dragEnd', {key: 'Bread', indexToKey: order});
  expect(onDrop).toHaveBeenCalledWith('Bread', order);
});

test('a screen reader moves a row without dragging', () => {
  render(<Page />);
  const handle = screen.getByLabelText('Move Milk');
  expect(handle).toHaveAccessibilityValue({text: '2 / 3'});
  fireEvent(handle, 'accessibilityAction', {nativeEvent: {actionName: 'decrement'}});
  expect(onDrop).toHaveBeenLastCalledWith('Milk', ['Milk', 'Bread', 'Add']);
});
