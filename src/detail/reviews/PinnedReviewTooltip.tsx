import {useState} from 'react';
import {Badge} from '@/locations/cards/Badge';
import {Tooltip} from '@/ui/overlays/Tooltip';

/** Marks the review that the host has put first, and explains it when pressed. */
export function PinnedReviewTooltip() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Tooltip
      messageKey="pois.reviews.pinned.tooltip"
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
    >
      <Badge
        messageKey="pois.reviews.pinned.badge"
        iconName="pinThin"
        iconSize={10}
        onPress={() => setIsVisible(true)}
      />
    </Tooltip>
  );
}
