import {View} from 'react-native';
import {Text} from '../../designSystem/Text';
import {colors as palette} from '../../theme/palette';
import {colors as tokens} from '../../theme/tokens';
import {Section} from './parts';

export const Colours = () => (
  <>
    <Section title="Tokens, for class names">
      <Swatches colors={tokens} />
    </Section>
    <Section title="Palette, for style sheets">
      <Swatches colors={palette} />
    </Section>
  </>
);

const Swatches = ({colors}: {colors: Readonly<Record<string, string>>}) =>
  Object.entries(colors).map(([name, color]) => (
    <View key={name} className="w-[30%] gap-1">
      <View className="h-8 rounded-md tr-shadow-xs" style={{backgroundColor: color}} />
      <Text size="footnote">{name}</Text>
    </View>
  ));
