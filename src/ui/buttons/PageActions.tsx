import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {HeartButton} from './HeartButton';
import {TRButton} from './TRButton';

type Props = {
  onShare?: () => void;
  onHeart?: () => void;
  isFav?: boolean;
  favoritesCount?: number;
};

/** Shares a page and marks it as a favourite, each if its action is given. Hearts need the network. */
export function PageActions({onShare, onHeart, isFav, favoritesCount}: Props) {
  const {formatMessage} = useIntl();
  const isOnline = useNetworkInfo().mode === NetworkMode.ONLINE;
  return (
    <>
      {onShare && (
        <TRButton
          variant="header"
          iconLeading="share"
          accessibilityLabel={formatMessage('general.button.share')}
          className="tr-shadow-xs"
          onPress={onShare}
        />
      )}
      {onHeart && isOnline && (
        <HeartButton isFav={isFav} count={favoritesCount} onPress={onHeart} />
      )}
    </>
  );
}
