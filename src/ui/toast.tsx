import {useEffect, useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';
import type {DynamicId, MessageId} from '@/i18n/messageIds';
import {AnimatedToast} from './AnimatedToast';
import {TopLayer} from './TopLayer';
import {PlainToast, Toast, type ToastProps} from './ToastCard';

export type ToastOptions = {
  text2?: string;
  /** Hides the toast after a few seconds, unless false. */
  autoHide?: boolean;
  position?: 'top' | 'bottom';
  /** Props for the card. Only the two `…TarvioToastType` types use them. */
  props?: Partial<ToastProps>;
} & (
  | {type: 'TarvioToastType'; text1?: MessageId | DynamicId}
  | {type?: 'LocalizedTarvioToastType' | 'success' | 'error'; text1?: string}
);

/** One short message at a time over every screen; a new one takes the place of the last. */
export const toast = {
  show: (options: ToastOptions) => set({...options, id: ++count}),
  hide: () => set(undefined),
};

/** Render it once, beside the navigator. */
export function ToastHost() {
  const visibleToast = useSyncExternalStore(subscribe, () => current);
  useEffect(() => {
    if (!visibleToast || visibleToast.autoHide === false) return;
    const timer = setTimeout(toast.hide, DURATION_MS);
    return () => clearTimeout(timer);
  }, [visibleToast]);

  const insets = useSafeAreaInsets();
  const isAtBottom = visibleToast?.position === 'bottom';
  const place = isAtBottom ? {bottom: insets.bottom + 20} : {top: insets.top + (IS_IOS ? 0 : 20)};
  return (
    <TopLayer>
      <View role="alert" aria-live="polite" style={[styles.host, place]}>
        {visibleToast && (
          <AnimatedToast key={visibleToast.id} isAtBottom={isAtBottom} onSwipe={toast.hide}>
            <Card {...visibleToast} />
          </AnimatedToast>
        )}
      </View>
    </TopLayer>
  );
}

function Card({type, text1, text2, props}: ToastOptions) {
  switch (type) {
    case 'TarvioToastType':
      return <Toast text1={text1} onClose={toast.hide} {...props} />;
    case 'LocalizedTarvioToastType':
      return <Toast text1={text1} localized onClose={toast.hide} {...props} />;
    default:
      return <PlainToast type={type} text1={text1} text2={text2} onClose={toast.hide} />;
  }
}

const DURATION_MS = 4000;

const styles = StyleSheet.create({
  host: {position: 'absolute', left: 0, right: 0, zIndex: 10_000, pointerEvents: 'box-none'},
});

let current: (ToastOptions & {id: number}) | undefined;
let count = 0;
const listeners = new Set<() => void>();

const set = (next: typeof current) => {
  current = next;
  listeners.forEach((listener) => listener());
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
