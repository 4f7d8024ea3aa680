import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {PageDots, type DotProps} from './PageDots';
import {Pager} from './Pager';

type Props = DotProps & {
  data: readonly ReactNode[];
  /** Width of one page. */
  width: number;
  onPageChange?: (page: number) => void;
};

/** A pager with a dot for each page. */
export function SliderComponent({data, width, onPageChange, ...dots}: Props) {
  const [page, setPage] = useState(0);
  return (
    <View className="flex-1">
      <Pager
        pages={data}
        width={width}
        index={page}
        onIndexChange={(index) => {
          setPage(index);
          onPageChange?.(index);
        }}
      />
      {data.length > 1 && (
        <View
          className="absolute inset-x-0 bottom-[5%] items-center"
          style={{pointerEvents: 'none'}}
        >
          <PageDots dotSize={8} dotSpacing={8} {...dots} count={data.length} index={page} />
        </View>
      )}
    </View>
  );
}
