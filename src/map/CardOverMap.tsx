import type {ReactNode} from 'react';
import {useBackButton} from '@/platform/backButton';
import {EnteringView} from '@/ui/EnteringView';
import {CloseButton} from '@/ui/buttons/CloseButton';

type Props = {onClose: () => void; children: ReactNode};

/** Lies over the bottom of a map. Beside the card, the map can still be touched. */
export function CardOverMap({onClose, children}: Props) {
  useBackButton(onClose);
  return (
    <EnteringView
      from="below"
      animatesExit
      className="absolute inset-x-0 bottom-0 gap-4 px-3 pb-[18px]"
      pointerEvents="box-none"
    >
      <CloseButton size="sm" className="mr-1" onPress={onClose} />
      {children}
    </EnteringView>
  );
}
