import {registerRootComponent} from 'expo';
import {Text} from 'react-native';
import {load} from './offline/load';
import {replace, storeAll} from './offline/replace';
import {search, store} from './offline/search';

document.getElementById('splash')?.remove();
Object.assign(window, {load, replace, store, storeAll, search});
registerRootComponent(() => <Text>Ready</Text>);
