import {useMemo, useState, type ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '../cn';
import {Icon} from '../Icon';
import {pointerEventsBoxNone} from '../pointerEventsBoxNone';
import {Body} from '../text/Body';
import {colors} from '../theme/tokens';
import {focusRing} from './focusRing';
import {getResizeImage} from './getResizeImage';
import {PageDots, type DotProps} from './PageDots';
import {Pager} from './Pager';
import {Picture} from './Picture';

type Photo<Id> = {id: Id; url?: string | null};

type Props<Id> = DotProps & {
  images: readonly Photo<Id>[];
  /** Size of one picture. */
  width: number;
  height: number;
  /** Lies over the pictures, which can still be swiped wherever no overlay covers them. */
  overlays?: ReactNode;
  /** Above 0, the pictures form a strip with this gap. Otherwise there is one picture a page. */
  itemSpacing?: number;
  hideDots?: boolean;
  rounded?: boolean;
  /** Shows buttons to add and to delete pictures, each only if its callback is given. */
  editMode?: boolean;
  onImagePress?: (index: number) => void;
  onAddPress?: () => void;
  onDeletePress?: (id: Id) => void;
};

/** Photos side by side in a card or a page. */
export function ImageCarousel<Id>({
  images,
  width,
  height,
  overlays,
  itemSpacing = 0,
  hideDots = false,
  rounded = false,
  editMode = false,
  onImagePress,
  onAddPress,
  onDeletePress,
  ...dots
}: Props<Id>) {
  const [page, setPage] = useState(0);
  const {formatMessage} = useIntl();
  const urls = useMemo(() => images.map(({url}) => getResizeImage(url, width)), [images, width]);
  const frame = cn('overflow-hidden bg-ui-surface-container-highest', rounded && 'rounded-lg');
  const size = {width, height};
  const addTile = editMode && onAddPress && (
    <Pressable
      role="button"
      className={cn(
        frame,
        'items-center justify-center gap-1 bg-ui-surface-container',
        focusRing.own,
      )}
      style={size}
      onPress={onAddPress}
    >
      <Icon name="addPhotoThin" size={24} fill={colors.neutral20} />
      <Body size="sm" color="secondary">
        {formatMessage('add-photos.buttonAdd')}
      </Body>
    </Pressable>
  );
  const pictures = images.map(({id}, index) => {
    const label = `${formatMessage('general.label.photo')} ${index + 1}/${images.length}`;
    return (
      <View key={index} className={frame} style={size}>
        {onImagePress ? (
          <Pressable
            role="button"
            aria-label={label}
            className={cn('size-full', focusRing.own)}
            onPress={() => onImagePress(index)}
          >
            <Picture source={urls[index]} {...size} />
          </Pressable>
        ) : (
          <Picture source={urls[index]} {...size} label={label} />
        )}
        {editMode && onDeletePress && (
          <DeleteButton
            label={`${formatMessage('general.button.delete')}: ${label}`}
            onPress={() => onDeletePress(id)}
          />
        )}
      </View>
    );
  });
  return (
    <View style={itemSpacing ? undefined : {width}}>
      <Pager
        pages={addTile ? [addTile, ...pictures] : pictures}
        width={width}
        gap={itemSpacing}
        index={page}
        onIndexChange={setPage}
      />
      {overlays && (
        <View className="absolute inset-0" style={pointerEventsBoxNone}>
          {overlays}
        </View>
      )}
      {!hideDots && images.length > 1 && (
        <View className="absolute inset-x-0 bottom-2 items-center" style={{pointerEvents: 'none'}}>
          <PageDots {...dots} count={images.length} index={addTile ? page - 1 : page} />
        </View>
      )}
    </View>
  );
}

/** The touch area is larger than the visible circle. */
const DeleteButton = ({label, onPress}: {label: string; onPress: () => void}) => (
  <Pressable
    role="button"
    aria-label={label}
    className="absolute top-0 right-0 size-11 items-end p-2"
    onPress={onPress}
  >
    <View className="size-6 items-center justify-center rounded-full bg-ui-secondary">
      <Icon name="newClose" size={12} fill="white" />
    </View>
  </Pressable>
);
