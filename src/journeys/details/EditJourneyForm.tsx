import {useState} from 'react';
import {ActivityIndicator} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import type {Photo} from '@/platform/photos/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Button} from '@/ui/designSystem/Button';
import {Text} from '@/ui/designSystem/Text';
import {withForm} from '@/ui/form/withForm';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import {DetailsForm} from './DetailsForm';
import {CreateRouteDetailsSchema} from './detailsRules';
import {useDeleteWithConfirmation} from './useDeleteWithConfirmation';
import {useDetails} from './useDetails';
import {useSaveDetails} from './useSaveDetails';
import {useSubmit} from './useSubmit';

type Props = {journey: JourneyResponse};

export const EditJourneyForm = withForm(CreateRouteDetailsSchema, ({journey}: Props) => ({
  name: journey.name ?? '',
}))(({journey}: Props) => {
  const {id: journeyId = '', name: journeyTitle = '', coverPhotoUrl, copiedFromJourney} = journey;
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const details = useDetails(journey);
  const [photo, setPhoto] = useState<Photo>();
  const {save, isSaving} = useSaveDetails(journeyId);
  const {handleDelete, isDeleting} = useDeleteWithConfirmation(journeyId);
  const {scrollRef, submit} = useSubmit((name) => save({name, ...details.request}, photo));
  return (
    <DetailsForm
      scrollRef={scrollRef}
      details={details}
      isCopy={!!copiedFromJourney}
      imageUri={photo?.uri ?? coverPhotoUrl ?? null}
      onImageSelected={(picked) => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_ADDPHOTO, {
          journeyId,
          journeyTitle,
          elementType: 'journey',
        });
        setPhoto(picked);
      }}
      onClose={goBack}
    >
      <Button variant="cta" full disabled={isSaving} onPress={submit}>
        {isSaving ? (
          <ActivityIndicator size="small" color={colors['ui-cta-on-primary']} />
        ) : (
          <Icon name="save" size={20} fill={colors['ui-cta-on-primary']} />
        )}
        <Text color="cta-on-primary" weight="semibold">
          {formatMessage('general.button.save')}
        </Text>
      </Button>
      <Button variant="utility" full disabled={isDeleting} onPress={handleDelete}>
        <Text color="red-negative">{formatMessage('journeys.edit.deleteJourney')}</Text>
      </Button>
    </DetailsForm>
  );
});
