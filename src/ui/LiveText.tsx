import {useEffect, useRef, type ComponentProps} from 'react';
import {AccessibilityInfo} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {Text} from './designSystem/Text';

type Props = Omit<ComponentProps<typeof Text>, 'children'> & {children: string | number};

/** A text that buttons beside it change. Screen readers announce each change. */
export function LiveText({children, ...rest}: Props) {
  const announced = useRef(children);
  useEffect(() => {
    // iOS has no live regions.
    if (IS_IOS && announced.current !== children) {
      AccessibilityInfo.announceForAccessibility(String(children));
    }
    announced.current = children;
  }, [children]);
  return (
    <Text aria-live="polite" {...rest}>
      {children}
    </Text>
  );
}
