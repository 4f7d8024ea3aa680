import {messageId} from '@/i18n/messageIds';
import {Heading} from '../../designSystem/Heading';
import {Text} from '../../designSystem/Text';
import {Body} from '../../text/Body';
import {H1} from '../../text/H1';
import {H3} from '../../text/H3';
import {H4} from '../../text/H4';
import {Heading as PixelHeading} from '../../text/Heading';
import {Paragraph} from '../../text/Paragraph';
import {Section, Example} from './parts';

export const Texts = () => (
  <>
    <Section title="Messages, in the language in force">
      <Example name="H1 isLarge">
        <H1 isLarge>{messageId('app.main-menu.favourites')}</H1>
      </Example>
      <Example name="H1">
        <H1>{messageId('app.main-menu.favourites')}</H1>
      </Example>
      <Example name="H3">
        <H3>{messageId('app.main-menu.favourites')}</H3>
      </Example>
      <Example name="H4">
        <H4>{messageId('app.main-menu.favourites')}</H4>
      </Example>
      <Example name="Paragraph isIntro">
        <Paragraph isIntro>{messageId('error.general')}</Paragraph>
      </Example>
      <Example name="Paragraph isLarge">
        <Paragraph isLarge>{messageId('error.general')}</Paragraph>
      </Example>
      <Example name="Paragraph">
        <Paragraph>{messageId('error.general')}</Paragraph>
      </Example>
      <Example name="Paragraph isSmall">
        <Paragraph isSmall>{messageId('error.general')}</Paragraph>
      </Example>
    </Section>
    <Section title="Headings, as given">
      {(['3xl', '2xl', 'xl', 'lg', 'md', 'sm'] as const).map((size) => (
        <Example key={size} name={`Heading ${size}`}>
          <Heading size={size}>Lake Constance</Heading>
        </Example>
      ))}
      {(['h1', 'h2', 'h3', 'h4', 'h5', 'h6'] as const).map((size) => (
        <Example key={size} name={`text/Heading ${size}`}>
          <PixelHeading size={size}>Lake Constance</PixelHeading>
        </Example>
      ))}
    </Section>
    <Section title="Texts, as given">
      {(['2xl', 'xl', 'lg', 'md', 'sm', 'footnote'] as const).map((size) => (
        <Example key={size} name={`Text ${size}`}>
          <Text size={size}>A quiet site by the water</Text>
        </Example>
      ))}
      {(['normal', 'medium', 'semibold', 'bold'] as const).map((weight) => (
        <Example key={weight} name={`Text ${weight}`}>
          <Text weight={weight}>A quiet site by the water</Text>
        </Example>
      ))}
      <Example name="Text underline">
        <Text underline color="textlink">
          A quiet site by the water
        </Text>
      </Example>
      {(['xl', 'lg', 'md', 'sm'] as const).map((size) => (
        <Example key={size} name={`Body ${size}`}>
          <Body size={size}>A quiet site by the water</Body>
        </Example>
      ))}
    </Section>
  </>
);
