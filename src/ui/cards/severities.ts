import type {IconName} from '../Icon';
import {colors} from '../theme/tokens';

export type Severity = 'info' | 'error' | 'warning' | 'success';

type SeverityStyle = {box: string; icon: IconName; color: string};

/** How notices look. Data may bring an unknown severity: such a notice gets a plain box. */
export const severities: Readonly<Partial<Record<Severity, SeverityStyle>>> = {
  info: {box: 'border-blue-100 bg-blue-50', icon: 'info', color: colors.neutral10},
  error: {
    box: 'border-red-100 bg-red-50',
    icon: 'error',
    color: colors['ui-semantic-red-negative'],
  },
  warning: {
    box: 'border-yellow-100 bg-yellow-50',
    icon: 'warning',
    color: colors['ui-semantic-yellow-notice'],
  },
  success: {
    box: 'border-green-100 bg-green-50',
    icon: 'succes',
    color: colors['ui-semantic-green-positive'],
  },
};
