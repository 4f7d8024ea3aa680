import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {ContactRow} from '@/locations/contact/ContactRow';
import {callPhone, openWebsite} from '@/locations/contact/openContact';
import {Heading} from '@/ui/text/Heading';
import {SightContactLocationRow} from './SightContactLocationRow';

type Props = {
  /** Both are undefined if the sight's position is unknown. */
  lat?: number;
  lon?: number;
  phoneNumber?: string | null;
  website?: string | null;
};

export function SightContactList({lat, lon, phoneNumber, website}: Props) {
  const {formatMessage} = useIntl();
  const hasPlace = lat !== undefined && lon !== undefined;
  if (!hasPlace && !website && !phoneNumber) return null;
  return (
    <View className="rounded-[20px] bg-white p-4">
      <Heading size="h3" className="mb-2 font-semibold text-ui-text-primary">
        {formatMessage('poi.details.contact.title')}
      </Heading>
      {hasPlace && <SightContactLocationRow lat={lat} lon={lon} />}
      {!!website && (
        <ContactRow
          firstIcon="website"
          secondIcon="external_link"
          text={formatMessage('info.contact.visit-website')}
          onPress={() => openWebsite(website)}
        />
      )}
      {!!phoneNumber && (
        <ContactRow firstIcon="iphone" text={phoneNumber} onPress={() => callPhone(phoneNumber)} />
      )}
    </View>
  );
}
