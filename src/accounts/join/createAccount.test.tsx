import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {CreateAccountDetailsScreen} from './CreateAccountDetailsScreen';

const SCREEN_NAME_CHECK = 'postApiV1ValidateUser';

test('creates no account if the traveller goes back while the screen name is checked', async () => {
  const {navigation, holdBack, requests} = await openApp(
    {
      createAccountScreen: () => <Text>First step</Text>,
      accountCreateDetailsScreen: CreateAccountDetailsScreen,
      accountCreateSuccessScreen: () => <Text>Welcome</Text>,
    },
    {as: 'visitor'},
  );
  const createAccount = async (screenName: string) => {
    act(() =>
      navigation.navigate('accountCreateDetailsScreen', {emailAddress: 'new@tarvio.example'}),
    );
    const fields = await screen.findAllByDisplayValue('');
    [screenName, 'Camper-2030', 'Camper-2030'].forEach((text, index) =>
      fireEvent.changeText(fields[index], text),
    );
    const name = english['onboarding.username.button'];
    fireEvent.press(await screen.findByRole('button', {name, disabled: false}));
  };

  const answerCheck = holdBack(SCREEN_NAME_CHECK);
  await createAccount('Typo');
  await waitFor(() => expect(requests(SCREEN_NAME_CHECK)).toHaveLength(1));
  act(() => navigation.goBack());
  answerCheck();
  await createAccount('Marit');
  await screen.findByText('Welcome');
  expect(requests('postApiV1Users').map(({body}) => body)).toEqual([
    expect.objectContaining({screenName: 'Marit'}),
  ]);
});
