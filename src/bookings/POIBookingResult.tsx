import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {get} from '@/core/configRegistry';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import {H3} from '@/ui/text/H3';
import {InlineTouchableLink} from '@/ui/text/InlineTouchableLink';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import {moderateScale, verticalScale} from '@/ui/theme/scale';

declare module '@/core/screens' {
  interface RouteParams {
    poiBookingResult: {status?: string} | undefined;
  }
}

/**
 * Shows the payment result that the deep link claims. Anybody can forge such a link, so this screen
 * must not change any data.
 */
export function POIBookingResult() {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const outcome = useNavigationParam('status') === 'success' ? 'success' : 'failure';
  return (
    <ScrollView
      className="flex-1 bg-white"
      contentContainerClassName="grow justify-between gap-6 px-4 pt-6"
      contentContainerStyle={{paddingBottom: bottom + verticalScale(20)}}
    >
      <View className="gap-3">
        <H3 isLocalized style={heading}>
          {formatMessage(`booking.resultPage.${outcome}.headerText`)}
        </H3>
        <Paragraph isLocalized>
          {formatMessage(`booking.resultPage.${outcome}.contentText`)}
        </Paragraph>
      </View>
      <Paragraph isLocalized style={footer}>
        {formatMessage('poi.booking.resultPage.privacy-terms', {
          'privacy-policy-link': (run) => (
            <InlineTouchableLink url={get('PRIVACY_POLICY_URL')}>{run}</InlineTouchableLink>
          ),
          'terms-of-use-link': (run) => (
            <InlineTouchableLink url={get('TERMS_OF_USE_URL')}>{run}</InlineTouchableLink>
          ),
        })}
      </Paragraph>
    </ScrollView>
  );
}

const heading = {fontSize: moderateScale(20), fontWeight: '700'} as const;
const footer = {
  borderTopWidth: 1,
  borderTopColor: colors.pineGreen5,
  paddingTop: 16,
  color: colors.UITextSecondary,
};
