import {laterScreens} from './laterScreens';
import {screens} from './screens';

test('each later screen has its line in the table, and each line its screen', () => {
  const {developmentNavigator: _, ...others} = laterScreens;
  expect(Object.keys(screens).filter((name) => !(name in others))).toEqual([
    'tabbarNavigator',
    'mainSearchPage',
    'rootSearchPage',
    'privacyPermissionRequestScreen',
  ]);
  expect(Object.keys(others).filter((name) => !(name in screens))).toEqual([]);
});
