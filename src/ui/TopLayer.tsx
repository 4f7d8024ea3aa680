import type {ReactNode} from 'react';
import {FullWindowOverlay} from 'react-native-screens';
import {IS_IOS} from '@/core/platformFlags';

/** On iOS, shows its children above everything else, even above native modals. */
export const TopLayer = ({children}: {children: ReactNode}) =>
  // Android has no such layer.
  IS_IOS ? <FullWindowOverlay {...voiceOverProps}>{children}</FullWindowOverlay> : children;

// By default VoiceOver reads nothing but this layer, even while it is empty.
const voiceOverProps = {unstable_accessibilityContainerViewIsModal: false};
