import {useState} from 'react';
import {FlatList, View} from 'react-native';
import {createMaterialTopTabNavigator} from '@react-navigation/material-top-tabs';
import {NavigationContainer, NavigationIndependentTree} from '@react-navigation/native';
import {Text} from '../../designSystem/Text';
import {TabStrip} from '../../tabs/TabStrip';
import {TopTabPage} from '../../tabs/TopTabPage';
import {topTabOptions} from '../../tabs/topTabOptions';
import {Section, Example} from './parts';

export const Tabs = () => (
  <>
    <Section title="TabStrip">
      <Example name="more than fit">
        <TabStripExample labels={['Days 1 to 2', 'Day 3', 'Days 4 to 5', 'Day 6', 'Days 7 to 8']} />
      </Example>
      <Example name="two">
        <TabStripExample labels={['Overview', 'Days']} />
      </Example>
    </Section>
    <Section title="Tabs to swipe">
      <Example name="topTabOptions, TopTabPage">
        <View className="h-80">
          <NavigationIndependentTree>
            <NavigationContainer>
              <TopTabs.Navigator screenOptions={topTabOptions}>
                <TopTabs.Screen name="Discover journeys" component={Journeys} />
                <TopTabs.Screen name="My journeys" component={Journeys} />
              </TopTabs.Navigator>
            </NavigationContainer>
          </NavigationIndependentTree>
        </View>
      </Example>
    </Section>
  </>
);

function TabStripExample({labels}: {labels: string[]}) {
  const [selected, setSelected] = useState(labels.length - 1);
  return (
    <>
      <TabStrip labels={labels} selected={selected} onPress={setSelected} />
      <Text className="bg-white p-3">{labels[selected]}</Text>
    </>
  );
}

const TopTabs = createMaterialTopTabNavigator();
const rows = Array.from({length: 50}, (_, index) => index + 1);

const Journeys = ({route}: {route: {name: string}}) => (
  <TopTabPage>
    <FlatList
      nestedScrollEnabled
      data={rows}
      renderItem={({item}) => (
        <Text className="p-3">
          {route.name}, {item}
        </Text>
      )}
    />
  </TopTabPage>
);
