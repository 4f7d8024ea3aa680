import {registerRootComponent} from 'expo';
// First of the app's own modules: others read its values while they load.
import '@/core/configRegistry';
import {App} from '@/app/App';
import {startUp} from '@/app/startUp/startUp';

startUp();
registerRootComponent(App);
