import {useState} from 'react';
import {Tooltip} from '@/ui/overlays/Tooltip';
import {Badge} from './Badge';

/** Marks a location whose owner pays for a better position. Pressing it shows an explanation. */
export function PoiPromotedTooltip({roundedClass}: {roundedClass?: string}) {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Tooltip
      messageKey="geolocation.poi.list.promoted"
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
    >
      <Badge
        messageKey="poi.promoted.info.label"
        iconName="infoRound"
        backgroundColor="bg-neutral-100/85"
        roundedClass={roundedClass}
        // Larger letters wouldn't fit on the photo of a card.
        maxFontSizeMultiplier={1.3}
        onPress={() => setIsVisible(true)}
      />
    </Tooltip>
  );
}
