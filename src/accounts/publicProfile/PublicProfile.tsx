import type {ReactNode} from 'react';
import {View} from 'react-native';
import type {MotorhomeResponse, PublicPersonalData} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {Heading} from '@/ui/text/Heading';
import {usePublicProfile} from './usePublicProfile';

/** A user's travel group and motorhome. */
export function PublicProfile({username}: {username?: string}) {
  const {formatMessage} = useIntl();
  const {data} = usePublicProfile(username);
  const {motorhome, ...traveller} = data?.personalData ?? {};
  const about = formatMessage('profile.personalData.about');
  return (
    <>
      <View className="h-px bg-ui-outline" />
      <Section title={`${about} @${data?.username || 'username'}`}>
        <Traveller {...traveller} />
      </Section>
      <Section title={formatMessage('profile.personalData.motorhome')}>
        <Motorhome {...motorhome} />
      </Section>
    </>
  );
}

const Section = ({title, children}: {title: string; children: ReactNode}) => (
  <View className="gap-3">
    <Heading size="h4" className="font-semibold">
      {title}
    </Heading>
    {children}
  </View>
);

const Traveller = ({travelGroup, withPets, camperSince}: PublicPersonalData) => (
  <>
    <Fact
      label="profile.personalData.travelGroup"
      valueId={toMessageId('profile.personalData.travelGroup', travelGroup)}
    />
    <Fact
      isQuestion
      label="profile.personalData.withPets"
      valueId={withPets == null ? undefined : `general.message.${withPets ? 'yes' : 'no'}`}
    />
    <Fact label="profile.personalData.camperSince" value={camperSince} />
  </>
);

const Motorhome = (motorhome: Partial<MotorhomeResponse>) => {
  const {formatLength} = useIntl();
  const {brand, model, type, assemblyYear, length, chassis, category, possession} = motorhome;
  return (
    <>
      <Fact
        label="profile.personalData.motorhome"
        value={[brand, model, type].filter(Boolean).join(' ')}
      />
      <Fact label="profile.personalData.motorhome.assemblyYear" value={assemblyYear} />
      <Fact label="profile.personalData.motorhome.length" value={length && formatLength(length)} />
      <Fact
        label="profile.personalData.motorhome.chassis"
        valueId={toMessageId('profile.personalData.motorhome.chassis', chassis)}
      />
      <Fact
        label="profile.personalData.motorhome.category"
        valueId={toMessageId('profile.personalData.motorhome.category', category)}
      />
      <Fact
        isQuestion
        label="profile.personalData.motorhome.possession"
        valueId={toMessageId('profile.personalData.motorhome.possession', possession)}
      />
    </>
  );
};

/** The message id of an enum value. */
const toMessageId = <Prefix extends string, Value extends string>(
  prefix: Prefix,
  value?: Value | null,
) =>
  value && value !== 'UNKNOWN'
    ? (`${prefix}.${value.toLowerCase()}` as `${Prefix}.${Lowercase<Exclude<Value, 'UNKNOWN'>>}`)
    : undefined;

type FactProps = {
  label: MessageId;
  isQuestion?: boolean;
  value?: string | number | null;
  /** The message id of the value, instead of `value`. */
  valueId?: MessageId;
};

function Fact({label, isQuestion, value, valueId}: FactProps) {
  const {formatMessage} = useIntl();
  const text = formatMessage(label);
  return (
    <View className="flex-row justify-between gap-4">
      <Text weight="semibold" className="shrink">
        {isQuestion ? text : formatMessage('profile.personalData.label', {label: text})}
      </Text>
      <Text className="shrink text-right">{valueId ? formatMessage(valueId) : value || '-'}</Text>
    </View>
  );
}
