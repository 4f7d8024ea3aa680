import {render, screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import {dynamicId, type Messages} from '@/i18n/messageIds';
import {moderateScale} from '../theme/scale';
import {H1} from './H1';
import {I18nText} from './I18nText';
import {Paragraph} from './Paragraph';

const english = {
  title: 'Log in',
  subtitle: 'to see <link>your trips</link>, {name}.',
  signal: 'Back {icon} online',
} as unknown as Messages;
const dutch = {title: 'Inloggen', subtitle: 'om je reizen te zien.'} as unknown as Messages;

const [title, subtitle, signal] = ['title', 'subtitle', 'signal'].map(dynamicId);

const inEnglish = (text: ReactNode) => (
  <IntlProvider locale="en" messages={english}>
    {text}
  </IntlProvider>
);

const link = (run: ReactNode) => <Text role="link">{run}</Text>;

it.each([
  {what: 'a message', text: <I18nText>{title}</I18nText>, shown: 'Log in'},
  {
    what: 'an unknown id',
    // @ts-expect-error -- the compiler finds it, if it isn't said to be dynamic
    text: <I18nText>nowhere</I18nText>,
    shown: 'nowhere',
  },
  {what: 'an empty id', text: <I18nText>{dynamicId('')}</I18nText>, shown: ''},
  {
    what: 'finished text',
    text: (
      <I18nText isLocalized>
        title {3} / {60}
      </I18nText>
    ),
    shown: 'title 3 / 60',
  },
  {
    what: 'numbers and gaps',
    text: <I18nText>{[3, [null, false, title]]}</I18nText>,
    shown: '3Log in',
  },
  {
    what: 'a text in a text',
    text: (
      <I18nText>
        {title}
        <H1>{title}</H1>
      </I18nText>
    ),
    shown: 'Log inLog in',
  },
  {what: 'a number', text: <I18nText formatter="number">1234.5</I18nText>, shown: '1,234.5'},
  {
    what: 'a date',
    text: (
      <I18nText formatter="date" options={{month: 'long', timeZone: 'UTC'}}>
        2027-04-02
      </I18nText>
    ),
    shown: 'April',
  },
])('shows $what', ({text, shown}) => {
  expect(render(inEnglish(text)).root).toHaveTextContent(shown);
});

it('inserts names, elements and tags without warnings', () => {
  const complain = jest.spyOn(console, 'error');
  const icon = <Text accessibilityLabel="wifi">~</Text>;
  const {root} = render(
    inEnglish(
      <I18nText values={{name: 'Marit', link, icon}}>
        {subtitle}
        {signal}
      </I18nText>,
    ),
  );
  expect(root).toHaveTextContent('to see your trips, Marit.Back ~ online');
  expect(screen.getByRole('link')).toHaveTextContent('your trips');
  expect(complain).not.toHaveBeenCalled();
});

it('updates when the language changes', () => {
  const text = <I18nText>{title}</I18nText>;
  render(inEnglish(text));
  screen.rerender(
    <IntlProvider locale="nl" messages={dutch}>
      {text}
    </IntlProvider>,
  );
  expect(screen.getByText('Inloggen')).toBeVisible();
});

const sized = (fontSize: number, lineHeight: number) => ({
  fontSize: moderateScale(fontSize),
  lineHeight: moderateScale(lineHeight),
});

it.each([
  {
    what: 'small over large',
    text: (
      <Paragraph isSmall isLarge isIntro>
        {title}
      </Paragraph>
    ),
    style: sized(14, 18),
  },
  {
    what: 'an intro',
    text: <Paragraph isIntro>{title}</Paragraph>,
    style: {...sized(19, 24), color: '#244E52'},
  },
  {
    what: 'a large heading',
    text: <H1 isLarge>{title}</H1>,
    style: {...sized(32, 36), color: '#004147'},
  },
  {
    what: "a caller's own style",
    text: (
      <H1 isLarge style={{fontSize: 9}}>
        {title}
      </H1>
    ),
    style: {fontSize: 9},
  },
])('has the right style for $what', ({text, style}) => {
  expect(render(inEnglish(text)).root).toHaveStyle(style);
});
