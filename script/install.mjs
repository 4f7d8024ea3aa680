// Runs before any package is installed, so it can import only Node's own modules.
import {spawnSync} from 'node:child_process';
import {existsSync, readFileSync} from 'node:fs';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Tarvio needs Node 20.19 or newer; this is ${process.versions.node}.`);
  process.exit(1);
}

const packagesIn = (file) =>
  existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};
const installed = packagesIn('node_modules/.package-lock.json');
const complete = Object.entries(packagesIn('package-lock.json')).every(
  ([path, {version, optional}]) => !path || optional || installed[path]?.version === version,
);
if (!complete) {
  console.log('Installing packages. The first time this takes a minute or two.');
  const {status} = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
  });
  process.exit(status ?? 1);
}
