import {useWindowDimensions, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {PageActions} from '../buttons/PageActions';
import {Touchable} from '../buttons/Touchable';
import {TRButton} from '../buttons/TRButton';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {pointerEventsBoxNone} from '../pointerEventsBoxNone';

export type SliderActions = {
  onBack?: () => void;
  /** Like the others, this button is shown only if its callback is given. */
  onHandleSharePressed?: () => void;
  onHeartClick?: () => void;
  isFav?: boolean;
  /** How many travellers have this as a favourite. */
  favoritesCount?: number;
  /** Above 0, a button with this number leads to all photos. */
  totalItemsCount?: number;
  onSeeAllPress?: () => void;
};

/** The buttons over the photos at the top of a page. */
export function SliderButtons({
  onBack,
  onHandleSharePressed,
  onHeartClick,
  isFav,
  favoritesCount,
  totalItemsCount = 0,
  onSeeAllPress,
}: SliderActions) {
  const {formatMessage} = useIntl();
  return (
    <>
      <View className="absolute inset-x-4 top-4 flex-row gap-4" style={pointerEventsBoxNone}>
        {onBack && (
          <TRButton
            variant="header"
            iconLeading="backLeft"
            accessibilityLabel={formatMessage('general.button.back')}
            className="tr-shadow-xs"
            onPress={onBack}
          />
        )}
        <View className="ml-auto flex-row gap-4">
          <PageActions
            onShare={onHandleSharePressed}
            onHeart={onHeartClick}
            isFav={isFav}
            favoritesCount={favoritesCount}
          />
        </View>
      </View>
      {totalItemsCount > 0 && <ShowAllPill count={totalItemsCount} onPress={onSeeAllPress} />}
    </>
  );
}

function ShowAllPill({count, onPress}: {count: number; onPress?: () => void}) {
  const {formatMessage} = useIntl();
  const isWide = useWindowDimensions().width > 460;
  const label = `${formatMessage('poi.location.hero.showAll')} (${count})`;
  return (
    <Touchable
      aria-label={label}
      className="absolute right-4 bottom-4 h-9 flex-row items-center gap-2 rounded-full bg-brand-tr-pinegreen px-3"
      onPress={onPress}
    >
      <Text color="white" size="sm" weight="semibold">
        {isWide ? label : `(${count})`}
      </Text>
      <Icon name="grid" size={16} fill="white" />
    </Touchable>
  );
}
