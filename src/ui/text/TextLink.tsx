import {Text, type TextProps} from 'react-native';

type Props = TextProps & {onPress: () => void};

/** Words within a text that open something. It looks like the text around it, apart from its own style. */
export const TextLink = ({onPress, ...rest}: Props) => (
  <Text role="link" onPress={onPress} {...pressWithEnter(onPress)} {...rest} />
);

/** Browsers do so by themselves only for links with an address. */
const pressWithEnter = (press: () => void): object => ({
  onKeyDown: (event: Pick<KeyboardEvent, 'key' | 'stopPropagation'>) => {
    if (event.key !== 'Enter') return;
    event.stopPropagation();
    press();
  },
});
