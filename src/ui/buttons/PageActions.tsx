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

/** Buttons to share a page and to mark it as a favourite. The heart is shown only online. */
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
