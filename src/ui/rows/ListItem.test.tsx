import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import messages from '@/i18n/messages/en';
import {sharing} from '@/platform/share';
import {ToastHost} from '../toast';
import {ListItem} from './ListItem';

const renderRow = (row: React.ReactElement) =>
  render(
    <IntlProvider locale="en" messages={messages}>
      {row}
      <ToastHost />
    </IntlProvider>,
  );

it.each([
  ['shows a message after copying', async () => {}, 'Address copied'],
  ['shows an error if copying fails', () => Promise.reject(new Error()), messages['error.general']],
])(
  '%s, and calls `handlePress` only for presses on the rest of the row',
  async (_, copy, message) => {
    const copied = jest.spyOn(sharing, 'copy').mockImplementation(copy);
    const open = jest.fn();
    renderRow(
      <ListItem
        isLocalized
        isRightLabelLocalized
        title="Lakeside 4"
        rightLabel="Map"
        clipboardValue="Lakeside 4, Lindau"
        clipboardCopyMessage="Address copied"
        handlePress={open}
      />,
    );
    fireEvent.press(screen.getByText('Lakeside 4'));
    expect(await screen.findByText(message)).toBeVisible();
    expect(copied).toHaveBeenCalledWith('Lakeside 4, Lindau');
    expect(open).not.toHaveBeenCalled();

    fireEvent.press(screen.getByText('Map'));
    expect(open).toHaveBeenCalledTimes(1);
  },
);

it.each<[string, MessageId | undefined, string]>([
  ['below the title', 'general.button.close', `${messages['general.button.close']}LaterMore`],
  ['in the place of a missing title', undefined, 'MoreLater'],
])('shows further content %s', (_, title, text) => {
  renderRow(
    <ListItem
      isSubtitleLocalized
      title={title}
      subtitle="Later"
      renderContent={() => <Text>More</Text>}
    />,
  );
  expect(screen.root).toHaveTextContent(text);
});
