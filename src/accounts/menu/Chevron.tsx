import {IconSet} from '@/ui/IconSet';
import {colors} from '@/ui/theme/tokens';

export const Chevron = () => <IconSet.UISmall.ChevronRight size={20} fill={colors.neutral40} />;
