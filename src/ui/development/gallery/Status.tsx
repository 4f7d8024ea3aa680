import {Alert} from '../../cards/Alert';
import {severities, type Severity} from '../../cards/severities';
import {SmallInfoCard} from '../../cards/SmallInfoCard';
import {Skeleton} from '../../designSystem/Skeleton';
import {Text} from '../../designSystem/Text';
import {StatusCard} from '../../StatusCard';
import {PlainToast, Toast} from '../../ToastCard';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Section, Example} from './parts';

export const Status = () => (
  <>
    <Section title="Loading">
      <Example name="Skeleton h-4 w-3/4">
        <Skeleton className="h-4 w-3/4" />
      </Example>
      <Example isSmall name="size-16 rounded-full">
        <Skeleton className="size-16 rounded-full" />
      </Example>
    </Section>
    <Notices />
    <Section title="How something ended">
      <Example name="StatusCard error">
        <StatusCard type="error" title="error.general" addTopPadding={false} />
      </Example>
      <Example name="StatusCard success, with description and end">
        <StatusCard
          type="success"
          title="auth.newPassword.requestSuccessTitle"
          description="auth.newPassword.requestSuccessMessage"
          endContent={() => <Text size="sm">endContent</Text>}
          addTopPadding={false}
        />
      </Example>
    </Section>
    <Section title="Toasts">
      <Example name="TarvioToastType">
        <Toast text1="error.general" onClose={ignore} />
      </Example>
      <Example name="TarvioToastType with icons">
        <Toast text1={dynamicId('{grayWifiIcon} off, {greenWifiIcon} on')} onClose={ignore} />
      </Example>
      <Example name="LocalizedTarvioToastType">
        <Toast localized text1="Saved in My favourites" onClose={ignore} />
      </Example>
      <Example name="success">
        <PlainToast type="success" text1="It worked" onClose={ignore} />
      </Example>
      <Example name="error">
        <PlainToast type="error" text1="It failed" text2="Try it again later." onClose={ignore} />
      </Example>
      <Example name="no type">
        <PlainToast text1="Copied" onClose={ignore} />
      </Example>
    </Section>
  </>
);

const ignore = () => {};

function Notices() {
  const {formatMessage} = useIntl();
  const all = [...Object.keys(severities), 'unknown'] as Severity[];
  return (
    <Section title="Notices">
      {all.map((severity) => (
        <Example key={severity} name={`SmallInfoCard ${severity}`}>
          <SmallInfoCard severity={severity} title={formatMessage('error.general')} />
        </Example>
      ))}
      {all.map((severity) => (
        <Example key={severity} name={`Alert ${severity}`}>
          <Alert severity={severity}>
            <Text size="sm">{formatMessage('error.connection')}</Text>
          </Alert>
        </Example>
      ))}
    </Section>
  );
}
