import {Text, View} from 'react-native';
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {updateReactionCounts} from '../data/updateReactionCounts';
import {useGetJourneys} from '../data/useGetJourneys';
import {JourneyCard} from './JourneyCard';
import {getPickerPosition} from './ReactionPicker';

const liked = jest.fn();
const reacted = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  // Tests have no layout, but the picker opens at the position of its bar.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((tell) => tell(32, 500, 300, 36));
});

const {'journeys.reactions.react': REACT} = english;
const FAVORITE = 'postV1JourneysByIdFavorite';
const REACTION = 'postV1JourneysByIdReactions';

/** A journey to which none of the test users has reacted. */
const Card = () => {
  const {regularJourneys} = useGetJourneys({});
  const journey = regularJourneys.find(({name}) => name === 'Brittany, slowly');
  return <JourneyCard {...journey} fullWidth onFavoritePress={liked} onReactPress={reacted} />;
};
const open = (options = {}) =>
  openApp(
    {
      journeysOverviewScreen: Card,
      onboardingScreen: () => <Text>Who are you?</Text>,
    },
    options,
  );

const heart = () => screen.findByRole('button', {name: /^Favourite, [1-9]/});
const countOf = async () => Number(/\d+/.exec((await heart()).props.accessibilityLabel)![0]);
const react = async (type: string, button: string | RegExp) => {
  fireEvent.press(await screen.findByRole('button', {name: button}));
  fireEvent.press(await screen.findByRole('button', {name: new RegExp(`^${type}, `)}));
};

test('changes the heart after the response, and leaves it unchanged if the request fails', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {setFault} = await open({as: 'ben'});
  const before = await countOf();
  setFault(FAVORITE, {status: 500, body: {errors: [{message: 'Not today'}]}, times: 1});
  fireEvent.press(await heart());
  await screen.findByText('Not today');
  expect(await countOf()).toBe(before);
  expect(liked).not.toHaveBeenCalled();

  fireEvent.press(await heart());
  await waitFor(async () => expect(await countOf()).toBe(before + 1));
  expect(await heart()).toBeSelected();
  expect(liked).toHaveBeenCalledTimes(1);
});

test('sets, changes and removes a reaction, and updates the total', async () => {
  const {setFault, requests} = await open({as: 'ben'});
  await heart();
  const total = () => Number(screen.getAllByText(/^\d+$/).at(-1)!.children[0]);
  const before = total();
  await react('Super', REACT);
  await screen.findByRole('button', {name: /Super$/});
  expect(total()).toBe(before + 1);

  setFault(REACTION, {status: 500, times: 1});
  jest.spyOn(console, 'error').mockImplementation();
  await react('Fun', /Super$/);
  await screen.findByText(english['journeys.failed.reaction']);
  await react('Cool', /Super$/);
  await screen.findByRole('button', {name: /Cool$/});
  expect(total()).toBe(before + 1);
  expect(reacted).toHaveBeenCalledTimes(2);

  await react('Cool', /Cool$/);
  await screen.findByRole('button', {name: REACT});
  expect(total()).toBe(before);
  expect(reacted).toHaveBeenCalledTimes(2);
  expect(requests(REACTION).map(({body}) => body)).toEqual(
    ['super', 'fun', 'cool', 'cool'].map((type) => ({type})),
  );
});

test.each(['heart', 'reactions'])(
  'asks users without an account to sign in when they press the %s',
  async (button) => {
    const {requests} = await open({as: 'visitor'});
    const hearts = await heart();
    fireEvent.press(button === 'heart' ? hearts : screen.getByRole('button', {name: REACT}));
    expect(await screen.findByText('Who are you?')).toBeVisible();
    expect([...requests(FAVORITE), ...requests(REACTION)]).toEqual([]);
  },
);

test.each([
  ['a first reaction', null, 'cool', {cool: 1, fun: 2}, 4],
  ['a changed reaction', 'fun', 'cool', {cool: 1, fun: 1}, 3],
  ['a removed reaction', 'fun', null, {fun: 1}, 2],
  ['a reaction that was missing in the counts', 'super', 'super', {fun: 2, super: 1}, 3],
  ['removing a reaction that was missing in the counts', 'cool', null, {cool: 0, fun: 2}, 2],
])('updates the counts after %s', (_, before, now, counts, totalReactions) => {
  expect(updateReactionCounts({fun: 2, totalReactions: 3}, before, now)).toEqual({
    ...counts,
    totalReactions,
  });
});

test.each([
  ['above the bar', {x: 32, y: 500}, 390, {left: 32, top: 444}],
  ['inside the right edge', {x: 300, y: 500}, 390, {left: 86, top: 444}],
  ['at the left edge if it is wider than the screen', {x: 32, y: 500}, 300, {left: 12, top: 444}],
  ['below the upper edge', {x: 32, y: 40}, 390, {left: 32, top: 12}],
  ['above the lower edge', {x: 32, y: 900}, 390, {left: 32, top: 764}],
])('places the picker %s', (_, bar, width, place) => {
  expect(getPickerPosition(bar, 5, {width, height: 844})).toEqual({width: 292, ...place});
});
