import {Pressable, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {FavoriteList} from '@/locations/favourites/useFavorites';
import {Checkbox} from '@/ui/form/Checkbox';
import {Icon} from '@/ui/Icon';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {H4} from '@/ui/text/H4';
import {H5} from '@/ui/text/H5';
import {colors} from '@/ui/theme/palette';
import {useListTitle} from '../listTitle';

type Props = {
  favoriteList: FavoriteList;
  hasCheckbox?: boolean;
  isChecked?: boolean;
  onPress: () => void;
};

/** One of the traveller's lists, to open or to tick. */
export function FavouriteListItem({favoriteList, hasCheckbox, isChecked, onPress}: Props) {
  const title = useListTitle()(favoriteList);
  const {formatCount} = useIntl();
  return (
    <Pressable
      // With a checkbox, keyboards and screen readers use the checkbox instead of the row.
      role={hasCheckbox ? undefined : 'button'}
      accessible={!hasCheckbox}
      tabIndex={hasCheckbox ? -1 : 0}
      className="flex-row items-center gap-4 border-b border-ui-outline py-3 active:opacity-60"
      onPress={onPress}
    >
      <Cover url={favoriteList.coverPhoto} />
      <View className="flex-1 gap-0.5">
        <H4 isLocalized numberOfLines={2} style={black}>
          {title}
        </H4>
        <H5 isLocalized>{formatCount('favorites.locations-count', favoriteList.count)}</H5>
      </View>
      {hasCheckbox && (
        <Checkbox aria-label={title} isChecked={isChecked} style={atEnd} onChange={onPress} />
      )}
    </Pressable>
  );
}

const Cover = ({url}: {url?: string | null}) => (
  <View
    className="size-[50px] items-center justify-center overflow-hidden rounded-lg"
    style={{backgroundColor: colors.panelBg}}
  >
    {url ? (
      // The photo is larger than its frame, so that the camper in it is big enough to see.
      <View className="absolute bottom-0 -left-2 size-[66px]">
        <Picture source={getResizeImage(url, PHOTO_WIDTH)} />
      </View>
    ) : (
      <Icon name="heart" fill={colors.pineGreen3} />
    )}
  </View>
);

/** Wider than the 66 points of the square, because photos are landscape and fill its height. */
const PHOTO_WIDTH = 110;
const black = {color: colors.greenBlack};
const atEnd = {marginRight: 0};
