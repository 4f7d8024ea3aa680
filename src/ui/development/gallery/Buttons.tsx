import {useState} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {messageId} from '@/i18n/messageIds';
import {Button as StyledButton} from '../../buttons/Button';
import {CloseButton} from '../../buttons/CloseButton';
import {FilterItem} from '../../buttons/FilterItem';
import {StepButton} from '../../buttons/StepButton';
import {classesMap, TRButton} from '../../buttons/TRButton';
import {Button} from '../../designSystem/Button';
import {Text} from '../../designSystem/Text';
import {Icon} from '../../Icon';
import {Section, Example} from './parts';

type Variant = keyof typeof classesMap;

const titles: Partial<Record<Variant, MessageId>> = {
  CTA: 'poi.booking.bookCTA',
  CTAPineGreen: 'favorites.list.create',
  secondary: 'poi.details.amenities.more.info',
  CTARounded: 'journeys.create.addToJourney',
  warning: 'favorites.list.delete',
  link: 'general.button.cancel',
  headerRounded: 'poi-details.reportErrorLink',
  utility: 'general.button.save',
};

const ignore = () => {};

export const Buttons = () => (
  <>
    <TRButtons />
    <Section title="CloseButton">
      <Example isSmall name="lg">
        <CloseButton onPress={ignore} />
      </Example>
      <Example isSmall name="sm">
        <CloseButton size="sm" onPress={ignore} />
      </Example>
    </Section>
    <Section title="StepButton">
      <Example isSmall name="lg">
        <StepButton icon="plus" label="+ 1" onPress={ignore} />
      </Example>
      <Example isSmall name="sm, disabled">
        <StepButton disabled size="sm" icon="minus" label="− 1" onPress={ignore} />
      </Example>
    </Section>
    <FilterItems />
    <DesignSystemButtons />
    <StyledButtons />
  </>
);

function TRButtons() {
  const {formatMessage} = useIntl();
  const variants = Object.entries(titles) as [Variant, MessageId][];
  return (
    <Section title="TRButton">
      {variants.map(([variant, id]) => (
        <Example key={variant} name={variant}>
          <TRButton variant={variant} title={formatMessage(id)} onPress={ignore} />
        </Example>
      ))}
      <Example name="disabled">
        <TRButton disabled variant="CTA" title={formatMessage('poi.booking.bookCTA')} />
      </Example>
      <Example name="iconLeading, iconTrailing">
        <TRButton
          variant="CTA"
          title={formatMessage('poi.booking.partner.button')}
          iconLeading="calendar"
          iconTrailing="external_link"
          onPress={ignore}
        />
      </Example>
      <Example isSmall name="compact">
        <TRButton
          variant="CTARounded"
          size="compact"
          iconLeading="save"
          iconSize={18}
          title={formatMessage('general.button.save')}
          onPress={ignore}
        />
      </Example>
      <Example isSmall name="animated">
        <AnimatedButton />
      </Example>
      <Example isSmall name="headerRounded shadow">
        <TRButton
          shadow
          variant="headerRounded"
          iconLeading="plus"
          title={formatMessage('pois.reviews.write-review')}
          onPress={ignore}
        />
      </Example>
      <Example isSmall name="header shadow">
        <View className="flex-row gap-2">
          <TRButton
            shadow
            variant="header"
            iconLeading="share"
            accessibilityLabel="Share"
            onPress={ignore}
          />
          <TRButton
            shadow
            variant="header"
            iconTrailing="heart"
            iconStroke="#ed1b24"
            accessibilityLabel="Favourite"
            onPress={ignore}
          />
        </View>
      </Example>
      <Example isSmall name="utility iconTrailing">
        <TRButton
          variant="utility"
          title={formatMessage('general.button.continue')}
          iconTrailing="arrowRight"
          iconSize={20}
          onPress={ignore}
        />
      </Example>
    </Section>
  );
}

/** Press it to see it grow and shrink. */
function AnimatedButton() {
  const {formatMessage} = useIntl();
  const [isLong, setLong] = useState(false);
  return (
    <TRButton
      animated
      variant="CTAPineGreen"
      title={formatMessage(isLong ? 'favorites.list.create' : 'general.button.save')}
      onPress={() => setLong(!isLong)}
    />
  );
}

function FilterItems() {
  const {formatMessage} = useIntl();
  const filters = formatMessage('quickfilters.label.filters');
  const water = formatMessage('filters.label.amenity.water');
  const chip = {itemStyle: 'tr-shadow-xs', onPress: ignore};
  return (
    <Section title="FilterItem">
      <FilterItem {...chip} isActive isNotMainBtn iconName="list" title={`${filters} · 2`} />
      <FilterItem {...chip} isActive title={water} />
      <FilterItem {...chip} title={water} />
      <FilterItem {...chip} iconLeading iconName="arrowDown" title={water} />
      <FilterItem {...chip} isActive iconLeading iconName="arrowUp" title={water} />
    </Section>
  );
}

function DesignSystemButtons() {
  const {formatMessage} = useIntl();
  const save = formatMessage('general.button.save');
  return (
    <Section title="designSystem/Button">
      {(['sm', 'md', 'lg'] as const).map((size) => (
        <Example key={size} isSmall name={`primary ${size}`}>
          <Button size={size} onPress={ignore}>
            <Text color="white">{save}</Text>
          </Button>
        </Example>
      ))}
      <Example isSmall name="secondary">
        <Button variant="secondary" onPress={ignore}>
          <Text color="ui-secondary">{save}</Text>
        </Button>
      </Example>
      <Example isSmall name="utility shadow">
        <Button shadow variant="utility" onPress={ignore}>
          <Icon name="save" size={20} />
          <Text>{save}</Text>
        </Button>
      </Example>
      <Example isSmall name="disabled">
        <Button disabled>
          <Text color="white">{save}</Text>
        </Button>
      </Example>
      <Example name="cta rounded full">
        <Button full rounded variant="cta" onPress={ignore}>
          <Text color="white" weight="semibold">
            {save}
          </Text>
        </Button>
      </Example>
    </Section>
  );
}

const StyledButtons = () => (
  <Section title="buttons/Button">
    {(['default', 'ctaPrimary', 'onMedia', 'primary', 'secondary'] as const).map((kind) => (
      <Example key={kind} isSmall name={kind}>
        <StyledButton kind={kind} shape="newDefault" size="newDefault">
          {messageId('general.button.save')}
        </StyledButton>
      </Example>
    ))}
    <Example isSmall name="isSelected">
      <StyledButton isSelected kind="secondary" shape="pill">
        {messageId('general.button.save')}
      </StyledButton>
    </Example>
    <Example isSmall name="isDisabled">
      <StyledButton isDisabled kind="ctaPrimary" shape="pill">
        {messageId('general.button.save')}
      </StyledButton>
    </Example>
    <Example name="primary squircle isLoading">
      <StyledButton isLoading kind="primary" shape="squircle">
        {messageId('general.button.save')}
      </StyledButton>
    </Example>
    <Example name="secondary large isLoading">
      <StyledButton isLoading kind="secondary" shape="pill" size="large">
        {messageId('general.button.continue')}
      </StyledButton>
    </Example>
    <Example isSmall name="circle, elevation small">
      <StyledButton kind="secondary" shape="circle" elevation="small" accessibilityLabel="Search">
        <Icon name="search" />
      </StyledButton>
    </Example>
    <Example isSmall name="small, startContent">
      <StyledButton
        kind="onMedia"
        shape="pill"
        size="small"
        startContent={() => <Icon name="addPhotoThin" size={20} fill="white" />}
      >
        {messageId('general.button.save')}
      </StyledButton>
    </Example>
    <Example isSmall name="vertical">
      <StyledButton
        kind="secondary"
        shape="pill"
        direction="vertical"
        startContent={() => <Icon name="camping" />}
      >
        {messageId('general.button.save')}
      </StyledButton>
    </Example>
  </Section>
);
