import {useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {useSignInPrompt} from '../cards/useSignInPrompt';
import {useJourney} from './JourneyContext';

/** Opens the form with the journey's name, tags and visibility. */
export function EditDetailsButton({className = ''}: {className?: string}) {
  const {id: journeyId} = useJourney().journey;
  const {formatMessage} = useIntl();
  const {navigate} = useNavigation();
  const isLoggedIn = useIsLoggedIn();
  const askToSignIn = useSignInPrompt();
  const open = () => {
    if (!isLoggedIn) askToSignIn();
    else if (journeyId) navigate(SCREENS.editJourney, {journeyId});
  };
  return (
    <TRButton
      variant="header"
      iconLeading="ic24_edit"
      iconSize={20}
      accessibilityLabel={formatMessage('journeys.details.editJourney')}
      className={`tr-shadow-xs ${className}`}
      onPress={open}
    />
  );
}
