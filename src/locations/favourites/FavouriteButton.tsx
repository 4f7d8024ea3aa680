import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Icon} from '@/ui/Icon';
import {testProperties} from '@/ui/testProperties';
import {useFavorites} from './useFavorites';

type Props = {sitecode: string; className?: string};

/** The heart on a location's photo, filled for favourites. It opens the picker for lists. */
export function FavouriteButton({sitecode, className}: Props) {
  const {formatMessage} = useIntl();
  const {isFavorite, openFavoritePicker} = useFavorites();
  const isChosen = isFavorite(sitecode) ?? false;
  return (
    <Touchable
      aria-label={formatMessage('favorites.site.save-to-list')}
      aria-pressed={isChosen}
      accessibilityState={{selected: isChosen}}
      hitSlop={8}
      className={cn(
        'size-8 items-center justify-center rounded-lg bg-neutral10/50 web:before:-inset-2',
        className,
      )}
      {...testProperties('favoriteButton')}
      onPress={() => openFavoritePicker(sitecode)}
    >
      <Icon name={isChosen ? 'heartFilled' : 'heart'} size={16} fill="white" />
    </Touchable>
  );
}
