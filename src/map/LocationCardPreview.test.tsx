import {useState, type ComponentProps} from 'react';
import {Text} from 'react-native';
import {useRoute} from '@react-navigation/native';
import {fireEvent, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {world} from '../../backend/world/world';
import {LocationCardPreview} from './LocationCardPreview';

const site = world.siteById(1000)!;

/** Replaces the map: pressing a name selects that entry. */
const selections: Record<string, Partial<ComponentProps<typeof LocationCardPreview>>> = {
  'A site': {poiId: 'poi-1000'},
  'No site': {poiId: 'poi-1'},
  'A town': {placeInfo: {name: 'Lindau', countryCode: 'DE'}},
  Nothing: {placeInfo: {type: 'city'}},
};
function Map() {
  const [selected, select] = useState('A site');
  return (
    <>
      {Object.keys(selections).map((name) => (
        <Text key={name} onPress={() => select(name)}>
          {name}
        </Text>
      ))}
      <LocationCardPreview source="map" closePreview={() => {}} {...selections[selected]} />
    </>
  );
}
const SitePage = () => <Text>{JSON.stringify(useRoute().params)}</Text>;

it('shows the card of the selected site or place', async () => {
  await openApp({rootSearchPage: Map});
  await screen.findByText(site.name);
  fireEvent.press(screen.getByText('No site'));
  expect(screen.queryByText(site.name)).toBeNull();
  await screen.findByText('Something went wrong. Please try again later.');
  fireEvent.press(screen.getByText('A town'));
  expect(screen.getByText('Lindau, Germany')).toBeVisible();
  fireEvent.press(screen.getByText('Nothing'));
  expect(screen.queryByLabelText('Close')).toBeNull();
});

it('opens the page of the site', async () => {
  await openApp({rootSearchPage: Map, poiDetailsScreen: SitePage});
  fireEvent.press(await screen.findByText(site.name));
  const params = {sitecode: String(site.sitecode), source: 'map'};
  expect(await screen.findByText(JSON.stringify(params))).toBeVisible();
});
