import {useState} from 'react';
import {View} from 'react-native';
import type {LatLon} from '@/api/apiV1/types.gen';
import {useNavigate} from '@/core/navigation/useNavigate';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ContactRow} from '@/locations/contact/ContactRow';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {NavigationOptionsModal} from '@/locations/contact/NavigationOptionsModal';
import {callPhone, openWebsite, writeEmail} from '@/locations/contact/openContact';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import type {AnalyticsEvent, AtSite} from '@/services/analytics/events/event';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {copyText} from '@/ui/copyText';

/** Buttons to find a site and to contact its host. */
export function ContactInformation({isProvidedExternally}: {isProvidedExternally: boolean}) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const showOnMap = useNavigate(SCREENS.showOnMap, {poiId: poiV1?.id ?? 0}, [poiV1?.id]);
  if (!poiV1) return null;

  const {sitecode = '', location} = poiV1;
  const {website, email, phoneNumber} = (poiV2 ?? poiV1).contactDetails ?? {};
  const withLogging = (event: AnalyticsEvent<AtSite>, onPress: () => unknown) => () => {
    logEvent(event, {sitecode});
    onPress();
  };
  return (
    <View>
      {location && !isProvidedExternally && (
        <>
          <ContactRow
            firstIcon="target"
            text={formatMessage('info.contact.see-in-map')}
            onPress={withLogging(ANALYTICS_EVENT.CONTACT_SHOWONMAP_CLICKED, showOnMap)}
          />
          <NavigateRow
            {...location}
            onPress={() => logEvent(ANALYTICS_EVENT.NAVIGATE_BUTTON_CLICKED, {sitecode})}
          />
        </>
      )}
      {website && (
        <ContactRow
          firstIcon="website"
          secondIcon="external_link"
          text={formatMessage('info.contact.visit-website')}
          onPress={withLogging(ANALYTICS_EVENT.CONTACT_WEBSITE_CLICKED, () => openWebsite(website))}
        />
      )}
      {email && (
        <ContactRow
          firstIcon="email"
          secondIcon="trailingElement"
          text={email}
          onPress={withLogging(ANALYTICS_EVENT.CONTACT_EMAIL_CLICKED, () => writeEmail(email))}
          onIconPress={withLogging(ANALYTICS_EVENT.COPY_EMAIL, () =>
            copyText(email, formatMessage('general.copied'), 'bottom'),
          )}
        />
      )}
      {phoneNumber && (
        <ContactRow
          firstIcon="iphone"
          text={phoneNumber}
          onPress={withLogging(ANALYTICS_EVENT.CONTACT_PHONE_CLICKED, () => callPhone(phoneNumber))}
        />
      )}
    </View>
  );
}

type NavigateProps = LatLon & {onPress: () => void};

function NavigateRow({lat, lon, onPress}: NavigateProps) {
  const {formatMessage} = useIntl();
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <ContactRow
        firstIcon="location"
        text={formatMessage('poi.details.overview.navigate')}
        onPress={() => {
          onPress();
          setChoosing(true);
        }}
      />
      <NavigationOptionsModal
        showModal={isChoosing}
        setShowModal={setChoosing}
        coordinateInfo={{latitude: lat, longitude: lon}}
      />
    </>
  );
}
