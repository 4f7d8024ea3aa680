import type {Ref} from 'react';
import {TextInput, View, type TextInputProps} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Icon, type IconName} from '@/ui/Icon';
import {testProperties, type TestProps} from '@/ui/testProperties';
import {Body} from '@/ui/text/Body';
import {colors} from '@/ui/theme/tokens';

type Props = Omit<TextInputProps, 'editable' | 'className' | 'style'> & {
  ref?: Ref<TextInput>;
  /** Already translated, not a message id. Default: "Search". */
  placeholder?: string;
  value?: string;
  /**
   * Whether the traveller can type into the field. Otherwise the field is a button that opens a
   * search screen.
   */
  isEditable?: boolean;
  onPress?: () => void;
  iconName?: IconName;
  containerClassName?: string;
  textClassName?: string;
  showBorder?: boolean;
  addShadow?: boolean;
  /** Shows a button that clears the field, unless it is empty. */
  clearButton?: boolean;
  onPressClear?: () => void;
  testProps?: TestProps;
};

/** The search field of the app. Properties that it doesn't know go to the native input. */
export function InputField({
  ref,
  placeholder: givenPlaceholder,
  value,
  isEditable = false,
  onPress,
  iconName = 'search',
  containerClassName,
  textClassName,
  showBorder = true,
  addShadow = false,
  clearButton = false,
  onPressClear,
  testProps,
  ...rest
}: Props) {
  const {formatMessage} = useIntl();
  const placeholder = givenPlaceholder ?? formatMessage('web.header.search.placeholder');
  const icon = <Icon name={iconName} size={20} fill={colors.neutral10} />;
  const text = cn('flex-1 font-radioCanada text-base text-neutral10', textClassName);
  const testIdProps = testProps && testProperties(testProps.id, testProps.disableAccessible);
  return (
    <View
      className={cn(
        'min-h-12 flex-row items-stretch rounded-xl bg-white',
        showBorder && 'border border-neutral90',
        addShadow && 'tr-shadow',
        isEditable && 'web:focus-within:outline-2 web:focus-within:outline-brand-tr-green-a11y',
        containerClassName,
      )}
      {...(isEditable && testIdProps)}
    >
      {isEditable ? (
        <View className="flex-1 flex-row items-center gap-2.5 pl-3.5">
          {icon}
          <TextInput
            ref={ref}
            // By default, browsers keep inputs wide enough for 20 letters.
            className={cn(text, 'h-full min-w-0 web:outline-none')}
            placeholder={placeholder}
            placeholderTextColor={colors.neutral40}
            value={value}
            accessibilityLabel={placeholder}
            {...rest}
            {...(testProps && testProperties(`${testProps.id}Input`))}
          />
        </View>
      ) : (
        <Touchable
          className="flex-1 flex-row items-center gap-2.5 pl-3.5"
          accessibilityLabel={value || placeholder}
          onPress={onPress}
          {...testIdProps}
        >
          {icon}
          <Body numberOfLines={1} className={cn(text, value === undefined && 'text-neutral40')}>
            {value ?? placeholder}
          </Body>
        </Touchable>
      )}
      {clearButton && !!value && (
        <Touchable
          aria-label={formatMessage('recent.searches.clear')}
          className="w-11 items-center justify-center"
          onPress={onPressClear}
        >
          <Icon name="newClose" size={18} fill={colors.neutral40} />
        </Touchable>
      )}
    </View>
  );
}
