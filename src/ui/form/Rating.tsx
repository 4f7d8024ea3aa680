import {useState} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Paragraph} from '../text/Paragraph';
import {colors} from '../theme/palette';
import {horizontalScale, verticalScale} from '../theme/scale';
import {Field} from './Field';
import type {Message} from './message';
import {Star, starText, type StarIndex} from './Star';

export type RatingProps = {
  label?: Message;
  /** Called with 1 to 5. */
  updateRating?: (count: number) => void;
  error?: Message;
  style?: StyleProp<ViewStyle>;
};

/** Uncontrolled: it reports changes to the form, but always starts without a star. */
export function Rating({label, updateRating = () => {}, error, style}: RatingProps) {
  const [chosen, setChosen] = useState<StarIndex>();
  return (
    <Field label={label} error={error} style={[styles.field, style]}>
      {(properties) => (
        <>
          <View role="radiogroup" style={[styles.stars, error && styles.wrong]} {...properties}>
            {STARS.map((index) => (
              <Star
                key={index}
                index={index}
                isFilled={chosen !== undefined && index <= chosen}
                isChosen={index === chosen}
                onPress={() => {
                  setChosen(index);
                  updateRating(index + 1);
                }}
              />
            ))}
          </View>
          {chosen !== undefined && (
            <Paragraph isSmall style={styles.caption}>
              {starText(chosen)}
            </Paragraph>
          )}
        </>
      )}
    </Field>
  );
}

const STARS = [0, 1, 2, 3, 4] as const;

const styles = StyleSheet.create({
  field: {marginVertical: verticalScale(5)},
  stars: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    marginTop: verticalScale(5),
    paddingHorizontal: horizontalScale(10),
    backgroundColor: colors.white,
    paddingVertical: verticalScale(10),
    borderWidth: 1,
    borderColor: colors.pineGreen4,
    borderRadius: 6,
  },
  wrong: {borderColor: colors.orange},
  caption: {color: colors.green, marginTop: verticalScale(8)},
});
