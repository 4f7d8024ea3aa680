import {fireEvent, render, screen} from '@testing-library/react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {links} from '@/platform/links';
import {moderateScale} from '../theme/scale';
import {ExpandableText, minContentHeight} from './ExpandableText';
import {HTMLText} from './HTMLText';

const more = messages['review.content.showMore'];
const less = messages['review.content.showLess'];

const withMessages = (content: string) => (
  <IntlProvider locale="en" messages={messages}>
    <ExpandableText content={content} />
  </IntlProvider>
);
const setMeasuredHeight = (text: string, height: number) =>
  fireEvent(screen.getByText(text), 'layout', {nativeEvent: {layout: {height}}});

it('opens and closes a long text', () => {
  render(withMessages('<p>Long</p>'));
  setMeasuredHeight('Long', 400);
  expect(screen.root).toHaveStyle({height: minContentHeight});
  fireEvent.press(screen.getByText(more));
  expect(screen.root).toHaveStyle({height: 400 + moderateScale(30)});
  fireEvent.press(screen.getByText(less));
  expect(screen.root).toHaveStyle({height: minContentHeight});
});

it('collapses each new text, and has no button for a short one', () => {
  render(withMessages(''));
  expect(screen.queryByText(more)).toBeNull();
  screen.rerender(withMessages('<p>Long</p>'));
  setMeasuredHeight('Long', 400);
  fireEvent.press(screen.getByText(more));
  screen.rerender(withMessages('<p>Other</p>'));
  expect(screen.getByText(more)).toBeTruthy();
  screen.rerender(withMessages('<p>Short</p>'));
  setMeasuredHeight('Short', minContentHeight);
  expect(screen.queryByText(more)).toBeNull();
});

it('opens links', () => {
  const open = jest.spyOn(links, 'openUrl').mockResolvedValue();
  render(<HTMLText text='<a href="tel:+49123">Call</a> <a href="javascript:alert(1)">Run</a>' />);
  fireEvent.press(screen.getByText('Run'));
  fireEvent.press(screen.getByText('Call'));
  expect(open.mock.calls).toEqual([['tel:+49123']]);
});
