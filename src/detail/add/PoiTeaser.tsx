import {Paragraph} from '@/ui/text/Paragraph';
import {Teaser} from '@/ui/cards/Teaser';
import {moderateScale} from '@/ui/theme/scale';
import type {Site} from './useSite';

/** Reminds travellers which site they are adding to. */
export function PoiTeaser({poi, location}: Site) {
  if (!poi) return null;
  const {name, subtitle, coverPhoto} = poi;
  return (
    <Teaser
      isSmall
      thumbnailUrl={coverPhoto?.url ?? location?.coverPhoto?.url}
      title={name}
      endContent={() => (
        <Paragraph isSmall isLocalized numberOfLines={2} style={underTitle}>
          {subtitle}
        </Paragraph>
      )}
    />
  );
}

/** The title of `Teaser` has the same margin. */
const underTitle = {marginLeft: moderateScale(2)};
