import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {load} from './offline/load';
import {search, store} from './offline/search';

document.getElementById('splash')?.remove();
Object.assign(window, {load, store, search});
registerRootComponent(() => <Text>Ready</Text>);
