// Writes the icons of src/ui. To add one, add its line here and run: node script/icons.mjs
import {execFileSync} from 'node:child_process';
import {writeFileSync} from 'node:fs';
import {
  PIN,
  asPin,
  camper,
  camperFilled,
  fromLines,
  fromSet,
  microCampsite,
  microCampsiteFilled,
  shorten,
  struckOut,
  tap,
  tapFilled,
} from './iconShapes.mjs';

// Our name, and the icon of @phosphor-icons/core (MIT) with its weight, unless that is regular.
const outlined = {
  template: 'placeholder',
  calendar: 'calendar-blank',
  card: 'identification-card',
  starRatingOutline: 'star',
  plus: 'plus',
  minus: 'minus',
  email: 'envelope-simple',
  external_link: 'arrow-square-out',
  trailingElement: 'copy',
  layers: 'stack',
  map: 'map-trifold',
  website: 'globe-simple',
  iphone: 'device-mobile',
  addReview: 'chat-centered-text',
  addPhotoThin: 'camera-plus',
  eye: 'eye',
  infoThin: 'info:light',
  question: 'question',
  infoRound: 'info',
  succesThin: 'check-circle:light',
  target: 'crosshair',
  warningThin: 'warning:light',
  errorThin: 'x-circle:light',
  newClose: 'x',
  vector: 'bezier-curve',
  backgroundVector: 'selection-background',
  grid: 'squares-four',
  heart: 'heart',
  backLeft: 'arrow-left',
  arrowRight: 'arrow-right',
  share: 'share-network',
  shareThin: 'share-network:light',
  hamburger: 'list',
  location: 'navigation-arrow',
  myAccount: 'user-circle',
  routes: 'path',
  region: 'map-trifold',
  globe: 'globe',
  search: 'magnifying-glass',
  suitcase: 'suitcase',
  camping: 'tent',
  uncheckedIcon: 'square',
  arrowDown: 'caret-down',
  arrowUp: 'caret-up',
  settings: 'gear-six',
  list: 'list-bullets',
  locationArrow: 'navigation-arrow',
  map_switch: 'map-trifold',
  refresh: 'arrows-clockwise',
  verified: 'seal-check',
  check: 'check',
  dropdown: 'caret-down',
  trash: 'trash',
  edit: 'pencil-simple',
  offline: 'wifi-slash',
  save: 'floppy-disk',
  copy: 'copy',
  dragdrop: 'dots-six-vertical',
  pinThin: 'push-pin',
  mapPin: 'map-pin-simple',

  environment_beach: 'tree-palm',
  environment_bike: 'bicycle',
  environment_bus: 'bus',
  environment_cart: 'shopping-cart',
  environment_city: 'buildings',
  environment_fishing: 'fish',
  environment_forest: 'tree-evergreen',
  environment_fork: 'fork-knife',
  environment_nature: 'mountains',
  environment_piknik: 'picnic-table',
  environment_sauna: 'flower-lotus',
  environment_ski: 'person-simple-ski',
  environment_walking: 'person-simple-hike',
  environment_waves: 'waves',

  location_boat: 'lifebuoy',
  location_gatecar: 'barricade',
  location_golf: 'golf',
  location_maria: 'anchor',
  location_sailing: 'sailboat',
  location_tolerance: 'handshake',
  location_tractor: 'tractor',
  location_yacht: 'boat',
  location_yacht2: 'anchor-simple',

  terrain_camera: 'security-camera',
  terrain_length: 'ruler',
  terrain_light: 'lightbulb',
  terrain_maxstay: 'hourglass-medium',
  terrain_mixparking: 'car-profile',
  terrain_parking: 'letter-circle-p',
  terrain_tiny_squares: 'checkerboard',
  terrain_vegetation: 'plant',

  facilities_bike: 'person-simple-bike',
  facilities_bread: 'bread',
  facilities_drying: 'wind',
  facilities_fire: 'campfire',
  facilities_handicap: 'wheelchair',
  facilities_passing: 'footprints',
  facilities_pet: 'dog',
  facilities_placeholder: 'signpost',
  facilities_plug: 'plug',
  facilities_pool: 'swimming-pool',
  facilities_shop: 'storefront',
  facilities_shower: 'shower',
  facilities_swimming: 'person-simple-swim',
  facilities_toilet_paper: 'toilet-paper',
  facilities_trash: 'trash',
  facilities_washing_machine: 'washing-machine',
  facilities_water: 'drop',
  facilities_water_bucket: 'pipe',
  facilities_wc: 'toilet',
  facilities_wifi: 'wifi-high',

  ic_book_directly: 'calendar-check',
  ic_square_meters: 'frame-corners',
  ic_addemoji: 'smiley',
  ic24_address: 'map-pin-plus',
  ic24_arrow_union: 'arrows-down-up',
  ic_start_location: 'flag',
  ic_route_end: 'flag-checkered',
  ic24_city: 'city',
  ic24_edit: 'pencil-simple-line',
  ic24_checkSeparate: 'check-circle',
  ic_eye: 'eye',
  ic_lock: 'lock-simple',
  ic_add_note: 'note-pencil',
  ic_activity_add: 'list-plus',
};

const filled = {
  starRating: 'star:fill',
  star_rating: 'star:fill',
  badge: 'seal-check:fill',
  info: 'info:fill',
  succes: 'check-circle:fill',
  warning: 'warning:fill',
  error: 'x-circle:fill',
  heartFilled: 'heart:fill',
  play: 'play:fill',
  gridGreen: 'squares-four:fill',
  checkedIcon: 'check-square:fill',
  pin: 'map-pin:fill',
};

// Icons that the set lacks, as lines on its grid of 256 by 256.
const drawnByUs = {
  camper: fromLines(camper),
  terrain_rv: fromLines(camper),
  microcamping: fromLines(microCampsite),
  camperserviceplek: fromLines(tap),
  facilities_service: fromLines(tap),
  terrain_grass: fromLines(
    'M24 208H232M64 208C64 160 48 120 32 104M64 208C64 144 80 104 104 80M128 208C128 160 136 128 152 112M176 208C176 152 192 104 224 72M176 208C176 176 168 152 160 144',
  ),
  facilities_playGround: fromLines('M24 216L72 40H184L232 216M104 40V144M152 40V144M88 144H168'),
  facilities_underwear: fromLines(
    'M32 72H224V112C176 112 152 144 152 192H104C104 144 80 112 32 112Z',
  ),
  facilities_no_pet: struckOut(fromSet('dog')),
  facilities_camping: struckOut(fromSet('tent')),
};

const pins = {
  pin_tent: asPin(fromSet('tent:fill')),
  pin_truck: asPin(camperFilled),
  pin_install: asPin(tapFilled),
  city_pin: asPin(fromSet('buildings:fill')),
};

// Only `IconSet` has these. Icons in rows are small and therefore bold.
const iconSetIcons = {
  bubble: 'chat-circle-dots',
  companies: 'buildings',
  discount: 'seal-percent',
  photos: 'images',
  price: 'tag',
  warningOutline: 'warning',
  boldCheck: 'check:bold',
  boldChevronDown: 'caret-down:bold',
  boldChevronRight: 'caret-right:bold',
  boldClose: 'x:bold',
  boldEye: 'eye:bold',
  boldEyeStrikethrough: 'eye-slash:bold',
  boldLocation: 'map-pin:bold',
  boldRoute: 'path:bold',
  boldTranslate: 'translate:bold',
  boldWifi: 'wifi-high:bold',
  filledFlag: 'flag:fill',
  filledFinish: 'flag-checkered:fill',
  filledTent: 'tent:fill',
  halfStar: 'star-half:fill',
};

const fromSetAll = (icons) =>
  Object.fromEntries(Object.entries(icons).map(([name, icon]) => [name, fromSet(icon)]));

const table = (name, icons) => {
  const rows = Object.entries(icons).map(([icon, path]) => `${icon}: '${shorten(path)}',`);
  return `export const ${name} = {\n${rows.join('\n')}\n};\n`;
};

const HEADER = `// Generated by script/icons.mjs: SVG paths on a grid of 256 × 256, filled by the even-odd rule.
// Most come from @phosphor-icons/core, MIT licence, copyright (c) 2023 Phosphor Icons.
`;

const write = (file, ...content) =>
  writeFileSync(`src/ui/${file}.ts`, `${HEADER}${content.join('')}`);

write(
  'iconData',
  table('outlined', {...fromSetAll(outlined), ...drawnByUs}),
  table('filled', fromSetAll(filled)),
  '/** The coloured part; its icon and its edge show the white background. */\n',
  table('pins', pins),
  `export const pinBackground = '${PIN}';\n`,
);
write(
  'iconSetData',
  table('iconSetPaths', {
    ...fromSetAll(iconSetIcons),
    filledCamper: camperFilled,
    filledMicroCampsite: microCampsiteFilled,
    filledTap: tapFilled,
  }),
);
execFileSync('node_modules/.bin/oxfmt', ['src/ui/iconData.ts', 'src/ui/iconSetData.ts']);
