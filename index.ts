import {registerRootComponent} from 'expo';
// Must be the first of the app's own modules, since others read its values while they load.
import '@/core/configRegistry';
import {App} from '@/app/App';
import {startUp} from '@/app/startUp/startUp';

startUp();
registerRootComponent(App);
