import {ScrollView, StyleSheet} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {ClickOutside} from '@/ui/designSystem/ClickOutside';
import {ListItem} from '@/ui/rows/ListItem';
import {H1} from '@/ui/text/H1';
import {useNavigationApps, type NavigationOptions} from './useNavigationApps';

/** Lets travellers choose a navigation app, unless the phone shows its own choice. */
export function NavigationOptionsModal(options: NavigationOptions) {
  const {showModal, setShowModal} = options;
  const {formatMessage} = useIntl();
  const {apps, open} = useNavigationApps(options);
  return (
    <ClickOutside
      visible={showModal && apps !== undefined}
      onClose={() => setShowModal(false)}
      aria-label={formatMessage('poi.details.overview.navigation')}
      backdropClassName="flex-1 items-center justify-center bg-ui-scrim p-6"
      contentClassName="max-h-full w-full max-w-80 rounded-[20px] bg-white p-4"
    >
      <ScrollView className="grow-0">
        <H1 style={styles.title}>{messageId('poi.details.overview.navigation')}</H1>
        {apps?.map((app, index) => (
          <ListItem
            key={app.name}
            isLocalized
            title={app.name}
            style={styles.row}
            rootStyle={[styles.line, index === apps.length - 1 && styles.last]}
            handlePress={() => void open(app)}
          />
        ))}
      </ScrollView>
    </ClickOutside>
  );
}

const styles = StyleSheet.create({
  title: {marginBottom: 8},
  row: {paddingTop: 12, paddingBottom: 12},
  line: {marginBottom: 0},
  last: {borderBottomWidth: 0},
});
