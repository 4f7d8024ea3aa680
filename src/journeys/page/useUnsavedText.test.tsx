import {act, renderHook} from '@testing-library/react-native';
import {useUnsavedText} from './useUnsavedText';

test('keeps the typed text when a response arrives, and saves it on unmount', () => {
  const save = jest.fn();
  const {result, rerender, unmount} = renderHook(
    ({text}: {text: string}) => useUnsavedText(text, save),
    {initialProps: {text: 'from the service'}},
  );
  act(() => result.current.onChangeText('We found a bakery'));
  rerender({text: 'from another phone'});
  expect(result.current.value).toBe('We found a bakery');

  act(() => result.current.onBlur());
  expect(save.mock.calls).toEqual([['We found a bakery']]);
  expect(result.current.value).toBe('from another phone');

  act(() => result.current.onChangeText('and a lake'));
  unmount();
  expect(save).toHaveBeenLastCalledWith('and a lake');
});

test('saves an autocorrection that arrives just before the blur event', () => {
  const save = jest.fn();
  const {result} = renderHook(() => useUnsavedText('', save));
  act(() => result.current.onChangeText('Marmots at brekfast'));
  act(() => {
    const {onChangeText, onBlur} = result.current;
    onChangeText('Marmots at breakfast');
    onBlur();
  });
  expect(save.mock.calls).toEqual([['Marmots at breakfast']]);
});
