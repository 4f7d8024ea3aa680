import {Text} from 'react-native';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Stack} from '@/core/navigation/screenTable';
import type {Routes} from '@/core/navigation/routes';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {ImageCarouselScreen} from './ImageCarouselScreen';

const photos = ['a', 'b', 'c'].map((name) => ({url: `https://photos.example/${name}`, width: 50}));

const open = (params: Routes['imageCarousel']) => {
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <IntlProvider locale="en" messages={messages}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="routesScreen">{() => <Text>A route</Text>}</Stack.Screen>
          <Stack.Screen name="imageCarousel" component={ImageCarouselScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
  act(() => navigation.navigate('imageCarousel', params));
};

it('shows the photo asked for, as large as the window whatever its own size, until it is closed', () => {
  open({images: photos, initialIndex: 1});
  expect(screen.getByText('2/3')).toBeTruthy();
  expect(screen.getByLabelText('Photo 2/3').props.source.uri).toBe(`${photos[1]!.url}?width=1250`);
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(screen.getByText('A route')).toBeTruthy();
});

it.each([
  ['there is nothing to show', []],
  ['a link from outside names something else', 'a' as never],
])('goes back when %s', (_, images) => {
  open({images});
  expect(screen.getByText('A route')).toBeTruthy();
});
