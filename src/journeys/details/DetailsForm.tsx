import type {ComponentProps, ReactNode, Ref} from 'react';
import {StatusBar, View, type ScrollView, type ScrollViewProps} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {keyboard} from '@/platform/keyboard';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {Text} from '@/ui/designSystem/Text';
import {FormTextInput} from '@/ui/form/formFields';
import {MAX_TAGS, TagFilters} from '../overview/filters/TagFilters';
import {MAX_NAME_LENGTH} from './detailsRules';
import {PhotoUploadPlaceholder} from './PhotoUploadPlaceholder';
import type {Details} from './useDetails';
import {VisibilityOption} from './VisibilityOption';

type Props = ComponentProps<typeof PhotoUploadPlaceholder> &
  Pick<ScrollViewProps, 'keyboardDismissMode'> & {
    scrollRef: Ref<ScrollView>;
    details: Details;
    /** Copies always stay private, so their visibility can't be changed. */
    isCopy?: boolean;
    onClose: () => void;
    /** Fixed at the bottom of the screen. */
    children: ReactNode;
  };

/** Cover, name, tags and visibility of a journey. */
export function DetailsForm({
  scrollRef,
  details,
  isCopy,
  keyboardDismissMode,
  onClose,
  children,
  ...cover
}: Props) {
  const {formatMessage} = useIntl();
  const {top, bottom} = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-white" style={{paddingTop: top}}>
      <StatusBar barStyle="dark-content" />
      <keyboard.ScrollView
        ref={scrollRef}
        className="flex-1"
        contentContainerClassName="gap-6 px-4 pt-3 pb-6"
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardDismissMode}
      >
        <View className="gap-3">
          <CloseButton size="lg" className="self-center" onPress={onClose} />
          <Section label={formatMessage('journeys.form.photoLabel')}>
            <PhotoUploadPlaceholder {...cover} />
          </Section>
        </View>
        <FormTextInput
          name="name"
          label="journeys.form.nameLabel"
          placeholder="journeys.form.namePlaceholder"
          maxLength={MAX_NAME_LENGTH}
          autoCapitalize="sentences"
        />
        <Section label={formatMessage('journeys.form.tagsLabel', {max: MAX_TAGS})}>
          <TagFilters selectedTags={details.selectedTags} onToggle={details.toggleTag} />
        </Section>
        {!isCopy && <VisibilityOptions {...details} />}
      </keyboard.ScrollView>
      <View className="gap-2 bg-white px-4 pt-3 tr-shadow-up" style={{paddingBottom: bottom + 12}}>
        {children}
      </View>
    </View>
  );
}

function VisibilityOptions({visibility, selectVisibility}: Details) {
  const {formatMessage} = useIntl();
  const label = formatMessage('journeys.form.visibilityLabel');
  return (
    <Section label={label}>
      <View role="radiogroup" aria-label={label} className="gap-2">
        <VisibilityOption
          icon="ic_eye"
          title={formatMessage('journeys.form.visibilityPublicTitle')}
          description={formatMessage('journeys.form.visibilityPublicDescription')}
          isSelected={visibility === 'public'}
          onPress={() => selectVisibility('public')}
        />
        <VisibilityOption
          icon="ic_lock"
          title={formatMessage('journeys.form.visibilityPrivateTitle')}
          description={formatMessage('journeys.form.visibilityPrivateDescription')}
          isSelected={visibility === 'private'}
          onPress={() => selectVisibility('private')}
        />
      </View>
    </Section>
  );
}

const Section = ({label, children}: {label: string; children: ReactNode}) => (
  <View className="gap-2">
    <Text size="sm">{label}</Text>
    {children}
  </View>
);
