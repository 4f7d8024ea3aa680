import '../../src/global.css';
import {useEffect} from 'react';
import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {BottomSheetModalProvider} from '@gorhom/bottom-sheet';
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {SafeAreaProvider} from 'react-native-safe-area-context';

/** The smallest possible app: navigation, gestures and sheets around one text. */
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();
const Page = () => {
  useEffect(() => document.getElementById('splash')?.remove(), []);
  return <Text className="text-base">Ready</Text>;
};
const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="page" component={Page} />
  </Tabs.Navigator>
);

registerRootComponent(() => (
  <SafeAreaProvider>
    <NavigationContainer>
      <GestureHandlerRootView>
        <BottomSheetModalProvider>
          <Stack.Navigator screenOptions={{headerShown: false}}>
            <Stack.Screen name="home" component={Home} />
          </Stack.Navigator>
        </BottomSheetModalProvider>
      </GestureHandlerRootView>
    </NavigationContainer>
  </SafeAreaProvider>
));
