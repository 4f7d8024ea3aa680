import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {Heading, Text} from '../designSystem';
import {Icon, type IconName} from '../Icon';
import {iconData} from '../iconData';
import {StatusCard} from '../StatusCard';
import {Body} from '../text/Body';
import {H1} from '../text/H1';
import {H3} from '../text/H3';
import {H4} from '../text/H4';
import {Heading as PixelHeading} from '../text/Heading';
import {Paragraph} from '../text/Paragraph';
import {colors as palette} from '../theme/palette';
import {colors as tokens} from '../theme/tokens';
import {PlainToast, Toast} from '../ToastCard';

/** Everything the kit can draw, for those who build screens with it. */
export const Gallery = () => (
  <ScrollView className="flex-1 bg-neutral96" contentContainerClassName="gap-6 p-4">
    <Section title="Status">
      <StatusCard type="error" title="error.general" addTopPadding={false} />
      <StatusCard
        type="success"
        title="Your reservation is confirmed"
        description="We sent you an e-mail with all details."
        isTitleLocalized
        isDescriptionLocalized
        addTopPadding={false}
      />
    </Section>
    <Section title="Toasts">
      <Toast localized text1="Saved in My favourites" onClose={ignore} />
      <PlainToast type="success" text1="It worked" onClose={ignore} />
      <PlainToast type="error" text1="It failed" text2="Try it again later." onClose={ignore} />
      <PlainToast text1="Copied" onClose={ignore} />
    </Section>
    <Section title="Message texts">
      <H1 isLocalized isLarge>
        H1, large
      </H1>
      <H1 isLocalized>H1</H1>
      <H3 isLocalized>H3</H3>
      <H4 isLocalized>H4</H4>
      <Paragraph isLocalized isIntro>
        Paragraph, intro and large
      </Paragraph>
      <Paragraph isLocalized>Paragraph</Paragraph>
      <Paragraph isLocalized isSmall>
        Paragraph, small
      </Paragraph>
    </Section>
    <Section title="Headings">
      {(['3xl', '2xl', 'xl', 'lg', 'md', 'sm'] as const).map((size) => (
        <Heading key={size} size={size}>
          Heading {size}
        </Heading>
      ))}
      {(['h1', 'h2', 'h3', 'h4', 'h5', 'h6'] as const).map((size) => (
        <PixelHeading key={size} size={size}>
          Pixel heading {size}
        </PixelHeading>
      ))}
    </Section>
    <Section title="Texts">
      {(['2xl', 'xl', 'lg', 'md', 'sm', 'footnote'] as const).map((size) => (
        <Text key={size} size={size}>
          Text {size}
        </Text>
      ))}
      {(['normal', 'medium', 'semibold', 'bold'] as const).map((weight) => (
        <Text key={weight} weight={weight}>
          Text {weight}
        </Text>
      ))}
      <Text underline color="textlink">
        Text underlined
      </Text>
      {(['sm', 'md', 'lg', 'xl'] as const).map((size) => (
        <Body key={size} size={size}>
          Body {size}
        </Body>
      ))}
    </Section>
    <Section title="Icons">
      <View className="flex-row flex-wrap gap-4">
        {(Object.keys(iconData) as IconName[]).map((name) => (
          <Icon key={name} name={name} fill={tokens['ui-icon-ui']} />
        ))}
      </View>
    </Section>
    <Section title="Tokens">
      <Swatches colors={tokens} />
    </Section>
    <Section title="Palette of style sheets">
      <Swatches colors={palette} />
    </Section>
  </ScrollView>
);

const ignore = () => {};

const Section = ({title, children}: {title: string; children: ReactNode}) => (
  <View className="gap-3">
    <Text color="secondary" weight="semibold" size="sm">
      {title}
    </Text>
    {children}
  </View>
);

const Swatches = ({colors}: {colors: Readonly<Record<string, string>>}) => (
  <View className="flex-row flex-wrap gap-2">
    {Object.entries(colors).map(([name, color]) => (
      <View key={name} className="w-24 gap-1">
        <View className="h-8 rounded-md tr-shadow-xs" style={{backgroundColor: color}} />
        <Text size="footnote">{name}</Text>
      </View>
    ))}
  </View>
);
