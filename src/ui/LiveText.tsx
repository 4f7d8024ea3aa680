import {useEffect, useRef, type ComponentProps} from 'react';
import {AccessibilityInfo} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {Text} from './designSystem/Text';

type Props = Omit<ComponentProps<typeof Text>, 'children'> & {children: string | number};

/** What buttons beside it change: screen readers say it anew each time. */
export function LiveText({children, ...rest}: Props) {
  const said = useRef(children);
  useEffect(() => {
    // Live regions are unknown to iPhones.
    if (IS_IOS && said.current !== children) {
      AccessibilityInfo.announceForAccessibility(String(children));
    }
    said.current = children;
  }, [children]);
  return (
    <Text aria-live="polite" {...rest}>
      {children}
    </Text>
  );
}
