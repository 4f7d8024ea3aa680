import {memo, useEffect, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {cardListProps} from '@/ui/rows/cardListProps';
import {timeToPaint} from './timeToPaint';
import {ResultCard} from './ResultCard';

const ITEMS = 500;
const HEIGHT = 148;

/** As many views as a card has, but empty. */
const Boxes = () => (
  <View style={styles.card}>
    <View style={styles.picture} />
    <View style={styles.column}>
      {Array.from({length: 17}, (_, line) => (
        <View key={line} style={styles.line} />
      ))}
    </View>
  </View>
);

const lists = {cards: memo(ResultCard), boxes: memo(Boxes)};
type Kind = keyof typeof lists;

/** `show('cards')` in the page mounts a list and gives the time until it is painted. */
export function Lists() {
  const [kind, setKind] = useState<Kind>();
  useEffect(() => {
    Object.assign(window, {show: (next?: Kind) => timeToPaint(() => setKind(next))});
  }, []);
  if (!kind) return null;
  const Item = lists[kind];
  return (
    <IntlProvider locale="en" messages={messages}>
      <FlatList
        {...cardListProps}
        data={items}
        keyExtractor={String}
        getItemLayout={layoutOf}
        renderItem={({index}) => (
          <View style={styles.place}>
            <Item index={index} />
          </View>
        )}
      />
    </IntlProvider>
  );
}

const items = Array.from({length: ITEMS}, (_, index) => index);
const layoutOf = (_: unknown, index: number) => ({length: HEIGHT, offset: HEIGHT * index, index});

const styles = StyleSheet.create({
  place: {height: HEIGHT, paddingHorizontal: 12, paddingBottom: 12},
  card: {flex: 1, padding: 8, flexDirection: 'row'},
  picture: {width: 120, height: 120, marginRight: 12, backgroundColor: 'gray'},
  column: {flex: 1},
  line: {height: 5, marginBottom: 2, backgroundColor: 'silver'},
});
