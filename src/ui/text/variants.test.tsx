import {render} from '@testing-library/react-native';
import {Heading as SystemHeading} from '../designSystem/Heading';
import {Text} from '../designSystem/Text';
import {Body} from './Body';
import {Heading} from './Heading';

it.each([
  {text: <Body />, classes: 'font-radioCanada text-[16px] text-ui-text-primary font-normal'},
  {
    text: <Body className="text-ui-text-secondary" />,
    classes: 'font-radioCanada text-[16px] font-normal text-ui-text-secondary',
  },
  {text: <Body size={'huge' as 'sm'} color={null} />, classes: 'font-radioCanada font-normal'},
  {text: <Heading />, classes: 'font-radioCanada text-[28px] text-ui-headline'},
  {
    text: <Heading size="h6" className="font-semibold text-neutral10" />,
    classes: 'font-radioCanada text-[16px] font-semibold text-neutral10',
  },
  {text: <SystemHeading />, classes: 'font-radioCanada font-medium text-ui-text-primary text-lg'},
  {
    text: <Text size="footnote" color="white" underline />,
    classes: 'font-radioCanada text-white text-xs font-normal underline',
  },
  {
    text: <Text underline={false} />,
    classes: 'font-radioCanada text-ui-text-primary text-base font-normal',
  },
])('gives "$classes"', ({text, classes}) => {
  expect(render(text).root.props.className).toBe(classes);
});
