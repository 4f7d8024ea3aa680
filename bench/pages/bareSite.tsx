import '../../src/global.css';
import {registerRootComponent} from 'expo';
import {Image, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavigationContainer, useNavigation} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import type {Content} from '../openedPages';

/** The content of a page, without the app's components. */
const {photo, texts, parts, height} = (window as unknown as {site: Content}).site;

const screens = {
  texts: () => (
    <ScrollView>
      <Image source={{uri: photo}} style={styles.photo} />
      {texts.map((text, index) => (
        <Text key={index} className="text-base">
          {text}
        </Text>
      ))}
    </ScrollView>
  ),
  boxes: () => (
    <ScrollView>
      {Array.from({length: parts}, (_, index) => (
        <View key={index} style={styles.box} />
      ))}
    </ScrollView>
  ),
};

function Start() {
  const navigation = useNavigation<{navigate(name: string): void}>();
  return Object.keys(screens).map((name) => (
    <Pressable key={name} testID={name} onPress={() => navigation.navigate(name)}>
      <Text>Open {name}</Text>
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  photo: {height: 320},
  box: {height: height / parts, borderBottomWidth: 1},
});

const Stack = createNativeStackNavigator();
document.getElementById('splash')?.remove();
registerRootComponent(() => (
  <SafeAreaProvider>
    <NavigationContainer linking={{enabled: true, prefixes: []}}>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="start" component={Start} />
        <Stack.Screen name="texts" component={screens.texts} />
        <Stack.Screen name="boxes" component={screens.boxes} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
));
