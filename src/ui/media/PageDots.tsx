import {View} from 'react-native';

type Props = {
  count: number;
  /** Index of the visible page. */
  index: number;
  size?: number;
  /** Between two dots. */
  spacing?: number;
  color?: string;
  activeColor?: string;
};

/** Shows which page is visible. The dark background makes the dots stand out from any photo. */
export const PageDots = ({
  count,
  index,
  size = 6,
  spacing = 6,
  color = 'rgba(211, 211, 211, 0.7)',
  activeColor = 'white',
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
          width: size,
          height: size,
          marginHorizontal: spacing / 2,
          backgroundColor: dot === index ? activeColor : color,
        }}
      />
    ))}
  </View>
);
