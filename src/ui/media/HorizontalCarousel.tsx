import {useState, type ComponentProps, type ReactNode} from 'react';
import {Pager} from './Pager';

type Props<Item> = Pick<ComponentProps<typeof Pager>, 'gap' | 'inset'> & {
  itemWidth: number;
  data: readonly Item[];
  renderItem: (entry: {item: Item; index: number}) => ReactNode;
};

/** A row of cards with the same width. A swipe always stops at the start of a card. */
export function HorizontalCarousel<Item>({
  itemWidth,
  data,
  renderItem,
  gap = 12,
  inset,
}: Props<Item>) {
  const [index, setIndex] = useState(0);
  return (
    <Pager
      pages={data.map((item, at) => renderItem({item, index: at}))}
      width={itemWidth}
      gap={gap}
      inset={inset}
      index={index}
      onIndexChange={setIndex}
    />
  );
}
