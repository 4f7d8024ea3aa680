import {View} from 'react-native';

type Props = {
  count: number;
  /** Of the page that shows. */
  index: number;
  size?: number;
  /** Between two dots. */
  spacing?: number;
  color?: string;
  activeColor?: string;
};

/** Tells which of several pages shows, on a dark pill that stands out from any photo. */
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
