import {IconSet} from '@/ui/IconSet';
import {colors} from '@/ui/theme/tokens';

/** Ends a row that leads to another page. */
export const Chevron = () => <IconSet.UISmall.ChevronRight size={20} fill={colors.neutral40} />;
