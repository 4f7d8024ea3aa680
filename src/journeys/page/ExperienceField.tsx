import {useState} from 'react';
import {Keyboard, TextInput, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import {useUnsavedText} from './useUnsavedText';
import {useCardActions} from './CardActions';
import type {CardRecord} from './cardRecord';

type Props = {card: CardRecord; autoFocus: boolean};

/** A text field that grows with its text and saves on blur. */
export function ExperienceField({card, autoFocus}: Props) {
  const {elementType, record} = card;
  const {formatMessage} = useIntl();
  const {saveText} = useCardActions();
  const [isFocused, setFocused] = useState(false);
  const [saving, setSaving] = useState(0);
  const {value, onChangeText, onBlur} = useUnsavedText(record.description ?? '', async (text) => {
    setSaving((count) => count + 1);
    await saveText(card, text);
    setSaving((count) => count - 1);
  });
  const isActivity = elementType === 'activity';
  const placeholder =
    `journeys.details.describe${isActivity ? 'Activity' : 'Destination'}` as const;
  return (
    <View
      className={cn(
        'flex-row items-end rounded-lg border border-neutral80 bg-white',
        isFocused && 'border-brand-tr-green-a11y',
      )}
    >
      <TextInput
        multiline
        scrollEnabled={false}
        autoFocus={autoFocus}
        className="min-h-11 flex-1 px-3 py-2.5 font-radioCanada text-sm text-ui-text-primary web:field-sizing-content web:resize-none web:outline-none"
        placeholder={formatMessage(placeholder)}
        placeholderTextColor={colors['ui-text-secondary']}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => {
          setFocused(false);
          onBlur();
        }}
      />
      {(isFocused || saving > 0) && (
        <Touchable
          aria-label={formatMessage('general.button.save')}
          aria-hidden={!isFocused}
          disabled={!isFocused}
          className="m-1.5 size-8 items-center justify-center rounded-lg bg-ui-surface-container"
          onPress={Keyboard.dismiss}
        >
          <Icon
            name="check"
            size={18}
            fill={isFocused ? colors['ui-text-link'] : colors['ui-icon-uidisabled']}
          />
        </Touchable>
      )}
    </View>
  );
}
