// Writes src/ui/iconData.ts. To add an icon, add its line here and run: node script/icons.mjs
import {readFileSync, writeFileSync} from 'node:fs';

// Our name for it, and the icon of @phosphor-icons/core (MIT) with its weight, unless that is regular.
const icons = {
  arrowRight: 'arrow-right',
  backLeft: 'arrow-left',
  error: 'x-circle:fill',
  facilities_wifi: 'wifi-high',
  heart: 'heart',
  myAccount: 'user-circle',
  newClose: 'x',
  routes: 'path',
  search: 'magnifying-glass',
  succes: 'check-circle:fill',
  suitcase: 'suitcase',
  warning: 'warning:fill',
};

const readPath = (icon) => {
  const [name, weight] = icon.split(':');
  const file = weight ? `${weight}/${name}-${weight}` : `regular/${name}`;
  const drawing = readFileSync(`node_modules/@phosphor-icons/core/assets/${file}.svg`, 'utf8');
  return / d="([^"]+)"/.exec(drawing)[1];
};

const rows = Object.entries(icons).map(([name, icon]) => `  ${name}:\n    '${readPath(icon)}',\n`);
writeFileSync(
  'src/ui/iconData.ts',
  `// Written by script/icons.mjs: filled paths on a grid of 256 by 256.\nexport const iconData = {\n${rows.join('')}};\n`,
);
