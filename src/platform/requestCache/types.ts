import type {ReactNode} from 'react';

/**
 * Once, around all that shows answers of servers: it asks for them anew when the connection returns, and
 * when the traveller does.
 */
export interface RequestCacheProps {
  children: ReactNode;
}
