import type {ReactNode} from 'react';
import type {ViewStyle} from 'react-native';
import {useBackButton} from '@/platform/backButton';
import {EnteringView} from '@/ui/EnteringView';
import {CloseButton} from '@/ui/buttons/CloseButton';

type Props = {
  onClose: () => void;
  /** Called with the height of the card and its close button, for buttons above it. */
  onHeightChange?: (height: number) => void;
  children: ReactNode;
};

/** The height at the normal font size, to start with. */
export const CARD_HEIGHT = 206;

/**
 * Moves buttons at the bottom of the map up, level with the card's close button. `centre` is the
 * distance from the bottom of the map to the centre of these buttons, in points.
 */
export const besideCloseButton = (cardHeight: number, centre: number): ViewStyle => ({
  transform: [{translateY: centre + CLOSE_BUTTON_SIZE / 2 - cardHeight}],
});
const CLOSE_BUTTON_SIZE = 36;

/** Lies over the bottom of a map. Beside the card, the map can still be touched. */
export function CardOverMap({onClose, onHeightChange, children}: Props) {
  useBackButton(onClose);
  return (
    <EnteringView
      from="below"
      animatesExit
      className="absolute inset-x-0 bottom-0 gap-4 px-3 pb-[18px]"
      pointerEvents="box-none"
      // Browsers report a height of 0 while another screen covers this one.
      onLayout={({nativeEvent: {layout}}) => layout.height && onHeightChange?.(layout.height)}
    >
      <CloseButton size="sm" className="mr-1" onPress={onClose} />
      {children}
    </EnteringView>
  );
}
