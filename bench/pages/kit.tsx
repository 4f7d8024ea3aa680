import '../../src/global.css';
import {registerRootComponent} from 'expo';
import {loadFonts} from '@/ui/loadFonts';
import {Lists} from './kit/Lists';
import {Texts} from './kit/Texts';

document.getElementById('splash')?.remove();
void loadFonts();
registerRootComponent(location.pathname === '/texts' ? Texts : Lists);
