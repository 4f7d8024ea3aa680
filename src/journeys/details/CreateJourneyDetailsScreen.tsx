import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import type {Photo} from '@/platform/photos/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {withForm} from '@/ui/form/withForm';
import {DetailsForm} from './DetailsForm';
import {CreateRouteDetailsSchema} from './detailsRules';
import {useDetails} from './useDetails';
import {useSaveNewJourney} from './useSaveNewJourney';
import {useSubmit} from './useSubmit';

/** The last step of a new journey: the stops are picked, now it gets a name. */
export const CreateJourneyDetailsScreen = withForm(CreateRouteDetailsSchema, {name: ''})(() => {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const details = useDetails({isPublic: true});
  const [photo, setPhoto] = useState<Photo>();
  const {save, isSaving} = useSaveNewJourney();
  const {scrollRef, submit} = useSubmit((name) => save({name, ...details.request}, photo));
  return (
    <DetailsForm
      scrollRef={scrollRef}
      details={details}
      imageUri={photo?.uri ?? null}
      onImageSelected={(picked) => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILS_ADDPHOTO);
        setPhoto(picked);
      }}
      keyboardDismissMode="on-drag"
      onClose={() => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILS_BACK);
        goBack();
      }}
    >
      <TRButton
        variant="CTARounded"
        iconLeading="save"
        iconSize={20}
        title={formatMessage('general.button.save')}
        isBusy={isSaving}
        onPress={submit}
      />
      <Text size="footnote" color="secondary" className="text-center">
        {formatMessage('journeys.create.helpText')}
      </Text>
    </DetailsForm>
  );
});
