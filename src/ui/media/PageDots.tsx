import {View} from 'react-native';

export type DotProps = {
  dotSize?: number;
  /** Between two dots. */
  dotSpacing?: number;
  dotColor?: string;
  activeDotColor?: string;
};

type Props = DotProps & {
  count: number;
  /** Index of the visible page. */
  index: number;
};

/** Shows which page is visible. The dark background makes the dots stand out from any photo. */
export const PageDots = ({
  count,
  index,
  dotSize = 6,
  dotSpacing = 6,
  dotColor = 'rgba(211, 211, 211, 0.7)',
  activeDotColor = 'white',
}: Props) => (
  <View
    accessible
    aria-label={`${index + 1}/${count}`}
    role="img"
    className="flex-row rounded-full bg-black/30 p-1.5"
  >
    {Array.from({length: count}, (_, dot) => (
      <View
        key={dot}
        className="rounded-full"
        style={{
          width: dotSize,
          height: dotSize,
          marginHorizontal: dotSpacing / 2,
          backgroundColor: dot === index ? activeDotColor : dotColor,
        }}
      />
    ))}
  </View>
);
