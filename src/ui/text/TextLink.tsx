import {Text, type TextProps} from 'react-native';

type Props = TextProps & {onPress: () => void};

/** A link inside a text. Apart from its own style, it looks like the text around it. */
export const TextLink = ({onPress, ...rest}: Props) => (
  <Text role="link" onPress={onPress} {...pressWithEnter(onPress)} {...rest} />
);

/** Browsers handle the Enter key only for links with a URL. */
const pressWithEnter = (press: () => void): object => ({
  onKeyDown: (event: Pick<KeyboardEvent, 'key' | 'stopPropagation'>) => {
    if (event.key !== 'Enter') return;
    event.stopPropagation();
    press();
  },
});
