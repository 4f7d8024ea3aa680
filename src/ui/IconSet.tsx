import {View, type StyleProp, type ViewStyle} from 'react-native';
import type {Locale} from '@/core/configs/configsSlice';
import {Path, Svg} from '@/platform/svg';
import {createBigIcon, createSmallIcon} from './createIcon';
import {Flag} from './Flag';
import type {flagData} from './flagData';
import {Icon} from './Icon';
import {filled, outlined} from './iconData';
import {iconSetPaths} from './iconSetData';

/** Icons as components, for code that picks an icon by a key from data. Other code uses `Icon`. */
export const IconSet = {
  UIBig: {
    Add: createBigIcon(outlined.plus, '#FFFFFF'),
    AddPhotos: createBigIcon(outlined.addPhotoThin),
    ArrowDown: createBigIcon(outlined.arrowDown),
    ArrowLeft: createBigIcon(outlined.backLeft),
    ArrowRight: createBigIcon(outlined.arrowRight),
    ArrowUp: createBigIcon(outlined.arrowUp),
    Booking: createBigIcon(outlined.ic_book_directly),
    Camper: createBigIcon(outlined.camper),
    CamperService: createBigIcon(outlined.camperserviceplek),
    Camping: createBigIcon(outlined.camping),
    CheckMark: createBigIcon(outlined.check),
    Close: createBigIcon(outlined.newClose),
    Companies: createBigIcon(iconSetPaths.companies),
    Discount: createBigIcon(iconSetPaths.discount),
    Edit: createBigIcon(outlined.edit),
    Email: createBigIcon(outlined.email),
    Heart: createBigIcon(outlined.heart),
    Help: createBigIcon(outlined.question),
    Hourglass: createBigIcon(outlined.terrain_maxstay),
    Info: createBigIcon(outlined.infoRound),
    Location: (props: Omit<Parameters<typeof Icon>[0], 'name'>) => (
      <Icon name="location" {...props} />
    ),
    Logo: createBigIcon(iconSetPaths.filledCamper),
    Phone: createBigIcon(outlined.iphone),
    Photos: createBigIcon(iconSetPaths.photos),
    Plus: createBigIcon(outlined.plus),
    Price: createBigIcon(iconSetPaths.price),
    Question: createBigIcon(outlined.question),
    Reaction: createBigIcon(iconSetPaths.bubble),
    ReviewFilled: star(filled.starRating),
    ReviewMask: star(outlined.starRatingOutline),
    Route: createBigIcon(outlined.routes),
    Search: createBigIcon(outlined.search),
    Settings: createBigIcon(outlined.settings),
    User: createBigIcon(outlined.myAccount),
    Warning: createBigIcon(iconSetPaths.warningOutline),
    Website: createBigIcon(outlined.website),
  },
  UISmall: {
    Camper: createSmallIcon(iconSetPaths.filledCamper),
    CamperService: createSmallIcon(iconSetPaths.filledTap),
    Camping: createSmallIcon(iconSetPaths.filledTent),
    CheckMark: createSmallIcon(iconSetPaths.boldCheck),
    ChevronDown: createSmallIcon(iconSetPaths.boldChevronDown),
    ChevronRight: createSmallIcon(iconSetPaths.boldChevronRight),
    Close: createSmallIcon(iconSetPaths.boldClose),
    Eye: createSmallIcon(iconSetPaths.boldEye),
    EyeStrikethrough: createSmallIcon(iconSetPaths.boldEyeStrikethrough),
    Location: createSmallIcon(iconSetPaths.boldLocation),
    MicroCamping: createSmallIcon(iconSetPaths.filledMicroCampsite),
    ReviewFilled: createSmallIcon(filled.starRating),
    ReviewHalfFilled: createSmallIcon(iconSetPaths.halfStar),
    ReviewMask: createSmallIcon(outlined.starRatingOutline),
    Route: createSmallIcon(iconSetPaths.boldRoute),
    RouteEnd: createSmallIcon(iconSetPaths.filledFinish),
    RouteStart: createSmallIcon(iconSetPaths.filledFlag),
    Translate: createSmallIcon(iconSetPaths.boldTranslate),
  },
  Terrain: {
    Grass: createSmallIcon(outlined.terrain_grass),
    Paved: createSmallIcon(outlined.terrain_tiny_squares),
  },
  Surroundings: {
    Forest: createSmallIcon(outlined.environment_forest),
    Water: createSmallIcon(outlined.environment_waves),
  },
  Facilities: {Internet: createSmallIcon(iconSetPaths.boldWifi)},
  Flags: {
    nl: flag('nl'),
    en: flag('en'),
    de: flag('de'),
    fr: flag('fr'),
    es: flag('es'),
    it: flag('it'),
  } satisfies Record<Locale, unknown>,
};

/** @unused so far: screens use `IconSet`. */
export const SvgCheckMark = IconSet.UIBig.CheckMark;
/** @unused so far. 16 by 16 points, while `SvgCheckMark` is 24 by 24. */
export const SvgCheckmark = IconSet.UISmall.CheckMark;

/**
 * Draws a star and fills the area around it with `background`. Over a coloured bar, an empty star
 * therefore looks filled as far as the bar reaches.
 */
function star(inside: string) {
  return ({fill = '#000', background = '#fff'}: {fill?: string; background?: string}) => (
    <Svg width={24} height={24} viewBox="0 0 256 256">
      <Path d={`M0 0H256V256H0Z${filled.starRating}`} fill={background} fillRule="evenodd" />
      <Path d={inside} fill={fill} fillRule="evenodd" />
    </Svg>
  );
}

function flag(countryCode: keyof typeof flagData | 'en') {
  return ({style}: {style?: StyleProp<ViewStyle>}) => (
    <View className="size-6 justify-center" style={style}>
      <Flag countryCode={countryCode} className="w-full" />
    </View>
  );
}
