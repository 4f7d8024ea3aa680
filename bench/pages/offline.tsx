import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {load} from './offline/load';
import {replace} from './offline/replace';
import {search, store} from './offline/search';

document.getElementById('splash')?.remove();
Object.assign(window, {load, replace, store, search});
registerRootComponent(() => <Text>Ready</Text>);
