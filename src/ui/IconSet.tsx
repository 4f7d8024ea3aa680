import {View, type StyleProp, type ViewStyle} from 'react-native';
import {Path, Svg} from '@/platform/svg';
import {big, small} from './drawnIcons';
import {Flag} from './Flag';
import {Icon} from './Icon';
import {filled, outlined} from './iconData';
import {furtherIcons} from './iconSetData';

/** Icons as components, for code that picks an icon by a key from data. Other code uses `Icon`. */
export const IconSet = {
  UIBig: {
    Add: big(outlined.plus, '#FFFFFF'),
    AddPhotos: big(outlined.addPhotoThin),
    ArrowDown: big(outlined.arrowDown),
    ArrowLeft: big(outlined.backLeft),
    ArrowRight: big(outlined.arrowRight),
    ArrowUp: big(outlined.arrowUp),
    Booking: big(outlined.ic_book_directly),
    Camper: big(outlined.camper),
    CamperService: big(outlined.camperserviceplek),
    Camping: big(outlined.camping),
    CheckMark: big(outlined.check),
    Close: big(outlined.newClose),
    Companies: big(furtherIcons.companies),
    Discount: big(furtherIcons.discount),
    Edit: big(outlined.edit),
    Email: big(outlined.email),
    Heart: big(outlined.heart),
    Help: big(outlined.question),
    Hourglass: big(outlined.terrain_maxstay),
    Info: big(outlined.infoRound),
    Location: (props: Omit<Parameters<typeof Icon>[0], 'name'>) => (
      <Icon name="location" {...props} />
    ),
    Logo: big(furtherIcons.filledCamper),
    Phone: big(outlined.iphone),
    Photos: big(furtherIcons.photos),
    Plus: big(outlined.plus),
    Price: big(furtherIcons.price),
    Question: big(outlined.question),
    Reaction: big(furtherIcons.bubble),
    ReviewFilled: star(filled.starRating),
    ReviewMask: star(outlined.starRatingOutline),
    Route: big(outlined.routes),
    Search: big(outlined.search),
    Settings: big(outlined.settings),
    User: big(outlined.myAccount),
    Warning: big(furtherIcons.warningOutline),
    Website: big(outlined.website),
  },
  UISmall: {
    Camper: small(furtherIcons.filledCamper),
    CamperService: small(furtherIcons.filledTap),
    Camping: small(furtherIcons.filledTent),
    CheckMark: small(furtherIcons.boldCheck),
    ChevronDown: small(furtherIcons.boldChevronDown),
    ChevronRight: small(furtherIcons.boldChevronRight),
    Close: small(furtherIcons.boldClose),
    Eye: small(furtherIcons.boldEye),
    EyeStrikethrough: small(furtherIcons.boldEyeStrikethrough),
    Location: small(furtherIcons.boldLocation),
    MicroCamping: small(furtherIcons.filledMicroCampsite),
    ReviewFilled: small(filled.starRating),
    ReviewHalfFilled: small(furtherIcons.halfStar),
    ReviewMask: small(outlined.starRatingOutline),
    Route: small(furtherIcons.boldRoute),
    RouteEnd: small(furtherIcons.filledFinish),
    RouteStart: small(furtherIcons.filledFlag),
    Translate: small(furtherIcons.boldTranslate),
  },
  Terrain: {Grass: small(outlined.terrain_grass), Paved: small(outlined.terrain_tiny_squares)},
  Surroundings: {
    Forest: small(outlined.environment_forest),
    Water: small(outlined.environment_waves),
  },
  Facilities: {Internet: small(furtherIcons.boldWifi)},
  Flags: {
    nl: flag('nl'),
    en: flag('en'),
    de: flag('de'),
    fr: flag('fr'),
    es: flag('es'),
    it: flag('it'),
  },
};

export const SvgCheckMark = IconSet.UIBig.CheckMark;
/** 16 by 16 points, while `SvgCheckMark` is 24 by 24. */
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

function flag(countryCode: string) {
  return ({style}: {style?: StyleProp<ViewStyle>}) => (
    <View className="size-6 justify-center" style={style}>
      <Flag countryCode={countryCode} className="w-full" />
    </View>
  );
}
