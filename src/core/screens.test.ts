import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {SCREENS} from './screens';

// The compiler can't check this. If the screen to open is missing in its navigator, the traveller
// gets the navigator's first screen, without an error.
it('each screen is in a navigator', () => {
  const code = readdirSync('src', {recursive: true, encoding: 'utf8'})
    .filter((file) => /(?<!\.test)\.tsx$/.test(file))
    .map((file) => readFileSync(join('src', file), 'utf8'))
    .join('\n');
  const missing = Object.keys(SCREENS).filter((key) => !code.includes(`name={SCREENS.${key}}`));
  expect(missing).toEqual([]);
});
