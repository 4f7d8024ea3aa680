import {render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {StatusCard} from './StatusCard';

const renderCard = (card: React.ReactElement) =>
  render(
    <SafeAreaInsetsContext value={{top: 47, bottom: 0, left: 0, right: 0}}>
      <IntlProvider locale="en" messages={messages}>
        {card}
      </IntlProvider>
    </SafeAreaInsetsContext>,
  ).root;

it.each([
  ['below the status bar', undefined, 57],
  ['without `addTopPadding`', false, 10],
])('overrides the top padding of `style` %s', (_, addTopPadding, paddingTop) => {
  const card = renderCard(
    <StatusCard
      type="error"
      title="error.general"
      addTopPadding={addTopPadding}
      style={{paddingTop: 1}}
    />,
  );
  expect(card).toHaveStyle({paddingTop});
});

it('shows title, description and end in this order', () => {
  const card = renderCard(
    <StatusCard
      type="success"
      title="error.general"
      isDescriptionLocalized
      description="Bye"
      endContent={() => <Text>End</Text>}
    />,
  );
  expect(card).toHaveTextContent(`${messages['error.general']}ByeEnd`);
  expect(screen.getByRole('heading')).toHaveStyle({color: '#07B86C'});
});
