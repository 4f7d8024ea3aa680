import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Alert} from '@/ui/cards/Alert';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {AddressRow} from './AddressRow';
import {ContactInformation} from './ContactInformation';

/** Whether a partner provides the site. Partners reveal its position only after booking. */
type Props = {isProvidedExternally: boolean};

/** Address, navigation and contact details of a site. */
export function DetailsPageContact({isProvidedExternally}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-3 rounded-[20px] bg-white p-4">
      <Heading size="lg" className="font-semibold">
        {formatMessage('poi.details.contact.title')}
      </Heading>
      {isProvidedExternally && (
        <Alert severity="info">
          <Text size="sm">{formatMessage('poi.booking.partner.information')}</Text>
        </Alert>
      )}
      <AddressRow isProvidedExternally={isProvidedExternally} />
      <ContactInformation isProvidedExternally={isProvidedExternally} />
    </View>
  );
}
