import {ScrollView} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {LOCALES} from '@/core/configs/configsSlice';
import {useAppOpenCounter} from '@/core/configs/useConfigs';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocale} from '@/i18n/useLocale';
import {Text} from '@/ui/designSystem/Text';
import {toast} from '@/ui/toast';
import {Chip, Section} from './parts';
import {SignInSection} from './SignInSection';

export function DevelopmentScreen() {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const {locale, setLocale} = useLocale();
  return (
    <ScrollView className="flex-1 bg-white" contentContainerClassName="gap-6 p-4">
      <Section title="Language">
        {LOCALES.map((code) => (
          <Chip key={code} isChosen={code === locale} onPress={() => setLocale(code)}>
            {formatMessage(`language.${code}`)}
          </Chip>
        ))}
      </Section>
      <SignInSection />
      <Section title="Screens">
        <Chip onPress={() => navigate('developmentGalleryScreen')}>Gallery</Chip>
        <Chip onPress={() => navigate('developmentOnlineScreen')}>Needs the network</Chip>
        <Chip onPress={() => navigate('developmentOfflineScreen')}>Offline</Chip>
        <Chip onPress={() => navigate('developmentMapScreen')}>Map</Chip>
        <Chip onPress={() => navigate('developmentFailingScreen')}>Fails</Chip>
      </Section>
      <Section title="Toasts">
        {toasts.map((options) => (
          <Chip key={options.type} onPress={() => toast.show(options)}>
            {options.type}
          </Chip>
        ))}
      </Section>
      <Section title="Starts">
        <Text>The app-open counter is at {useAppOpenCounter()}.</Text>
      </Section>
    </ScrollView>
  );
}

const toasts = [
  {type: 'TarvioToastType', text1: 'error.general'},
  {type: 'LocalizedTarvioToastType', text1: 'Shown as it is written'},
  {type: 'success', text1: 'It worked'},
  {type: 'error', text1: 'It failed'},
] as const;
