import {waitFor} from '@testing-library/react-native';
import {takeEvery} from 'typed-redux-saga';
import {createResolvableActionsDomain, type ActionOf} from './actions';
import {openScreen} from './testScreen';
import {useStored} from './useStored';

const [load] = createResolvableActionsDomain('places')('load', {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
});

it.each([
  ['asks again when the store was emptied before the answer was drawn', 1, 2],
  ['asks once for what is found nowhere', 0, 1],
])('%s', async (_, timesStored, timesAsked) => {
  let asked = 0;
  function* answer({resolve}: ActionOf<typeof load>) {
    asked += 1;
    yield resolve();
  }
  function* workflow() {
    yield* takeEvery(String(load), answer);
  }
  const screen = openScreen([], {workflow}, () =>
    useStored(undefined, {
      isMissing: true,
      isStored: () => asked <= timesStored,
      request: load,
      about: [],
    }),
  );
  const shown = screen.show();
  await waitFor(() => expect([asked, shown.current[1]]).toEqual([timesAsked, false]));
});
