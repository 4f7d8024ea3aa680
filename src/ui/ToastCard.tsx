import {useEffect, type ReactNode} from 'react';
import {AccessibilityInfo, Pressable, StyleSheet, View} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Icon} from './Icon';
import {Paragraph} from './text/Paragraph';
import {colors} from './theme/palette';
import {horizontalScale, moderateScale, verticalScale} from './theme/scale';

export type ToastProps = {
  /** A message id, unless `localized`. */
  text1?: string;
  localized?: boolean;
  onClose: () => void;
};

/** A toast with one text, which can contain icons. */
export function Toast({text1 = '', localized = false, onClose}: ToastProps) {
  const {formatMessage} = useIntl();
  const announcement = localized ? text1 : formatMessage(dynamicId(text1), iconsForScreenReaders);
  return (
    <ToastFrame color={colors.green} announcement={announcement} onClose={onClose}>
      <Paragraph style={styles.text} isLocalized={localized} values={icons}>
        {dynamicId(text1)}
      </Paragraph>
    </ToastFrame>
  );
}

/** Placeholders that every message in this toast can use. */
const icons = {
  grayWifiIcon: <Icon name="facilities_wifi" size={20} fill={colors.pineGreen4} />,
  greenWifiIcon: <Icon name="facilities_wifi" size={20} fill={colors.green} />,
};
const iconsForScreenReaders = {grayWifiIcon: '', greenWifiIcon: ''};

type PlainToastProps = {
  type?: 'success' | 'error';
  text1?: string;
  text2?: string;
  onClose: () => void;
};

/** A toast with one or two texts, not message ids. Without a `type`, its colour is neutral. */
export const PlainToast = ({type, text1 = '', text2 = '', onClose}: PlainToastProps) => (
  <ToastFrame
    color={type ? plainColors[type] : colors.pineGreen3}
    announcement={`${text1} ${text2}`}
    onClose={onClose}
  >
    {text1 ? (
      <Paragraph isLocalized style={styles.text}>
        {text1}
      </Paragraph>
    ) : null}
    {text2 ? (
      <Paragraph isLocalized isSmall>
        {text2}
      </Paragraph>
    ) : null}
  </ToastFrame>
);

const plainColors = {success: colors.green, error: colors.orange};

type FrameProps = {color: string; announcement: string; onClose: () => void; children: ReactNode};

function ToastFrame({color, announcement, onClose, children}: FrameProps) {
  const {formatMessage} = useIntl();
  useEffect(() => {
    // On other systems `ToastHost` is a live region, which announces the toast. iOS has none.
    if (IS_IOS) AccessibilityInfo.announceForAccessibility(announcement);
  }, [announcement]);
  return (
    <View className="tr-shadow" style={styles.card}>
      <View style={[styles.bar, {backgroundColor: color}]} />
      <View style={styles.content}>{children}</View>
      <Pressable
        role="button"
        aria-label={formatMessage('general.button.close')}
        style={styles.close}
        onPress={onClose}
      >
        <Icon name="newClose" fill={colors.pineGreen4} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: '95%',
    overflow: 'hidden',
    borderRadius: moderateScale(15),
    backgroundColor: colors.white,
  },
  bar: {width: moderateScale(5)},
  content: {
    flex: 1,
    justifyContent: 'center',
    paddingLeft: horizontalScale(15),
    paddingVertical: verticalScale(15),
  },
  text: {fontSize: moderateScale(16)},
  close: {
    justifyContent: 'center',
    alignItems: 'flex-end',
    minWidth: 44,
    minHeight: 44,
    paddingRight: horizontalScale(15),
  },
});
