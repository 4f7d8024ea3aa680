import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {getUser} from '@/core/auth';
import english from '@/i18n/messages/en';
import {LoginScreen} from './LoginScreen';

test('doesn’t close another screen that was opened during a slow login', async () => {
  const {store, navigation, holdBack, requests} = await openApp(
    {
      tabbarNavigator: () => <Text>Map</Text>,
      login: LoginScreen,
      helpScreen: () => <Text>How can we help?</Text>,
    },
    {as: 'visitor'},
  );
  act(() => navigation.navigate('login'));
  const [email, password] = await screen.findAllByDisplayValue('');
  fireEvent.changeText(email, 'ben@tarvio.example');
  fireEvent.changeText(password, 'Camper-2030');
  const answerLogin = holdBack('postV1CreateCustomToken');
  const name = english['auth.login.loginButton'];
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}));
  await waitFor(() => expect(requests('postV1CreateCustomToken')).toHaveLength(1));
  act(() => navigation.navigate('helpScreen'));
  answerLogin();
  await waitFor(() => expect(getUser(store.getState())?.isAnonymous).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.getByText('How can we help?')).toBeVisible();
});
