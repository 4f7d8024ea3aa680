import {useIsLoggedIn} from '@/core/useAuth';
import {HeartButton} from '@/ui/buttons/HeartButton';
import {useToggleJourneyFavorite} from '../edit/useToggleJourneyFavorite';
import {useResettableState} from './useResettableState';
import {useSignInPrompt} from './useSignInPrompt';

type Props = {
  journeyId: string;
  initialFavoriteCount?: number;
  initialFavorited?: boolean;
  /** Called once the journey has become a favourite. */
  onFavoritePress?: () => void;
};

/** The heart on a journey's cover, with the number of favourites. It changes after the response. */
export function JourneyFavoriteButton({
  journeyId,
  initialFavoriteCount = 0,
  initialFavorited = false,
  onFavoritePress,
}: Props) {
  const isLoggedIn = useIsLoggedIn();
  const askToSignIn = useSignInPrompt();
  const {toggleFavorite} = useToggleJourneyFavorite(journeyId);
  const [isFavorited, setFavorited] = useResettableState(initialFavorited);
  const [count, setCount] = useResettableState(initialFavoriteCount);

  const toggle = async () => {
    try {
      const response = await toggleFavorite();
      if (!response) return;
      if (response.isFavorited) onFavoritePress?.();
      setFavorited(response.isFavorited ?? false);
      setCount(response.favoriteCount ?? 0);
    } catch {
      // `toggleFavorite` has already shown a toast.
    }
  };
  return (
    <HeartButton
      isFav={isFavorited && count > 0}
      count={count}
      onPress={isLoggedIn ? toggle : askToSignIn}
    />
  );
}
