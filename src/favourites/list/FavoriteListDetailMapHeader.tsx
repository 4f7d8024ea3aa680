import type {ReactNode} from 'react';
import {StatusBar, View, type ViewProps, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';
import {cn} from '@/ui/cn';
import {Heading} from '@/ui/designSystem/Heading';
import {TransitionView} from '@/ui/TransitionView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';

type Props = ViewProps & {
  /** The default list's name is translated. It can be long, so it isn't truncated. */
  isDefaultList?: boolean;
  /** Over the map there are only the buttons. */
  mapIsActive: boolean;
  title?: string;
  showTitle?: boolean;
  /** "compact" is for modals. It has more room for the title, and at most one button per side. */
  size?: 'default' | 'compact';
  headerStart?: ReactNode;
  headerEnd?: ReactNode;
};

/** The bar above a list, or over its map. */
export function FavoriteListDetailMapHeader({
  isDefaultList = false,
  mapIsActive,
  title,
  showTitle = true,
  size = 'default',
  headerStart,
  headerEnd,
  className,
  style,
  ...rest
}: Props) {
  const {top} = useSafeAreaInsets();
  // iOS shows modals as cards, which start below the status bar.
  const paddingTop = size === 'compact' && IS_IOS ? 0 : top;
  const isTitleVisible = showTitle && !mapIsActive;
  return (
    <View
      className={cn(
        'z-10',
        mapIsActive ? 'absolute inset-x-0 top-0' : 'bg-white',
        isTitleVisible && 'tr-shadow-xs',
        className,
      )}
      style={[pointerEventsBoxNone, {paddingTop}, style]}
      {...rest}
    >
      <StatusBar barStyle="dark-content" />
      <View className="h-13 flex-row items-center px-4" style={pointerEventsBoxNone}>
        {headerStart}
        <View className="ml-auto">{headerEnd}</View>
        <TransitionView
          aria-hidden={!isTitleVisible}
          className={cn(
            'absolute inset-0 items-center justify-center',
            size === 'compact' ? 'px-20' : 'px-32',
          )}
          style={isTitleVisible ? shown : hidden}
        >
          <Heading numberOfLines={isDefaultList ? undefined : 1} className="text-center">
            {title}
          </Heading>
        </TransitionView>
      </View>
    </View>
  );
}

const shown = {pointerEvents: 'none', transitionDuration: '100ms'} as ViewStyle;
const hidden: ViewStyle = {...shown, opacity: 0};
