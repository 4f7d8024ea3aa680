// Writes src/ui/flagData.ts. To add a flag, add its country here and run: node script/flags.mjs
import {readFileSync, writeFileSync} from 'node:fs';

const countries =
  'nl de gb es it fr be ch at lu hr al bg cy cz dk ee fi gr hu ie lv lt ma mt no pl pt ro sk si se';

const rows = countries.split(' ').map((code) => {
  const url = `node_modules/country-flag-icons/3x2/${code.toUpperCase()}.svg`;
  return `  ${code}: '${readFileSync(url, 'utf8').trim()}',\n`;
});
writeFileSync(
  'src/ui/flagData.ts',
  `// Written by script/flags.mjs: drawings three wide and two high.\n// They come from country-flag-icons, MIT licence, copyright (c) 2020 @catamphetamine.\nexport const flagData = {\n${rows.join('')}};\n`,
);
