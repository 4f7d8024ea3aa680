import {render} from '@testing-library/react-native';
import {Text} from 'react-native';
import {makeMutable} from 'react-native-reanimated';
import {AnimatedHeader} from './AnimatedHeader';

it.each([
  [0, undefined, 0],
  [50, undefined, 0],
  [75, undefined, 0.5],
  [100, undefined, 1],
  [900, undefined, 1],
  [0, 600, 0.5],
])(
  'at a scroll offset of %s with an `animationDuration` of %s, its opacity is %s',
  (offset, duration, part) => {
    const panel = render(
      <AnimatedHeader scrollY={makeMutable(offset)} animationDuration={duration}>
        <Text>Title</Text>
      </AnimatedHeader>,
    ).root;
    expect(panel).toHaveStyle({opacity: part, transform: [{translateY: (part - 1) * 100}]});
  },
);
