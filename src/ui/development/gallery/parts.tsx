import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Text} from '../../designSystem/Text';

type SectionProps = {title: string; children: ReactNode};

/** A group of examples with a title. */
export const Section = ({title, children}: SectionProps) => (
  <View className="gap-3">
    <Text role="heading" weight="semibold" size="lg">
      {title}
    </Text>
    <View className="flex-row flex-wrap gap-4">{children}</View>
  </View>
);

type ExampleProps = {
  /** The component and its state. */
  name: string;
  /** Takes only the width that it needs, so that others stand beside it. */
  isSmall?: boolean;
  children: ReactNode;
};

/** One component in one state, with its name above. */
export const Example = ({name, isSmall = false, children}: ExampleProps) => (
  <View className={isSmall ? 'max-w-full items-start gap-1' : 'w-full gap-1'}>
    <Text color="secondary" size="footnote">
      {name}
    </Text>
    {children}
  </View>
);
