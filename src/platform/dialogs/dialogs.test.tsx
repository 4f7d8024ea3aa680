import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {ActionSheetIOS, Alert, Platform} from 'react-native';
import {DialogHost, alert, showActionSheet} from './index.web';

describe('in a browser', () => {
  test('shows dialogs one after the other, and calls back once for each', async () => {
    const onDelete = jest.fn();
    render(<DialogHost />);
    let chosen: Promise<number | undefined>;
    act(() => {
      alert('Delete list?', 'It has 3 sites.', [
        {text: 'Keep'},
        {text: 'Delete', onPress: onDelete},
      ]);
      chosen = showActionSheet(['Take photo', 'Choose from library'], {title: 'Add photo'});
    });

    expect(screen.getByText('It has 3 sites.')).toBeOnTheScreen();
    expect(screen.queryByText('Add photo')).toBeNull();
    fireEvent.press(screen.getByRole('button', {name: 'Delete'}));
    expect(onDelete).toHaveBeenCalledTimes(1);

    fireEvent.press(screen.getByRole('button', {name: 'Choose from library'}));
    expect(await chosen!).toBe(1);
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('removes an alert when its returned function is called', () => {
    render(<DialogHost />);
    let removeAlert = () => {};
    act(() => {
      removeAlert = alert('Discard your changes?');
      alert('Rate the app?');
    });
    act(removeAlert);
    act(removeAlert);
    expect(screen.queryByText('Discard your changes?')).toBeNull();
    expect(screen.getByText('Rate the app?')).toBeVisible();
  });
});

describe('on a phone', () => {
  const phone: typeof import('.') = jest.requireActual('.');

  test('shows an action sheet on iOS', async () => {
    jest.replaceProperty(Platform, 'OS', 'ios');
    const sheet = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions');
    sheet.mockImplementationOnce((_, answer) => answer(1));
    expect(await phone.showActionSheet(['Camera', 'Library'])).toBe(1);
    sheet.mockImplementationOnce(({cancelButtonIndex}, answer) => answer(cancelButtonIndex!));
    expect(await phone.showActionSheet(['Camera', 'Library'])).toBeUndefined();
    jest.restoreAllMocks();
  });

  test('shows the action sheet as an alert on Android', async () => {
    const system = jest.spyOn(Alert, 'alert');
    system.mockImplementationOnce((_title, _message, buttons) => buttons![2].onPress!());
    expect(await phone.showActionSheet(['Camera', 'Library'])).toBe(1);
    system.mockImplementationOnce((_title, _message, _buttons, options) => options!.onDismiss!());
    expect(await phone.showActionSheet(['Camera', 'Library'])).toBeUndefined();
  });
});
