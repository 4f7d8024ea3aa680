import {useRef, useState} from 'react';
import {Pressable, TextInput, View} from 'react-native';
import {useAnimatedRef, useScrollOffset, type default as Animated} from 'react-native-reanimated';
import {ClickOutside} from '../../designSystem/ClickOutside';
import {Text} from '../../designSystem/Text';
import {CarouselComponent} from '../../media/CarouselComponent';
import {ModalHeader} from '../../ModalHeader';
import {AnimatedHeader} from '../../overlays/AnimatedHeader';
import {AnimatedScrollView} from '../../overlays/AnimatedScrollView';
import {BottomSheet, type BottomSheetHandle} from '../../overlays/BottomSheet';
import {CustomModal, type CustomModalHandle} from '../../overlays/CustomModal';
import {HeaderItems} from '../../overlays/HeaderItems';
import {Select} from '../../pickers/Select';
import {MapSheetExample} from './MapSheetExample';
import {photos} from './Media';
import {Section, Example} from './parts';
import {sortOptions} from './Pickers';

export const Overlays = () => (
  <>
    <Section title="Layers">
      <Example name="BottomSheet">
        <SheetExample />
      </Example>
      <Example name="CustomModal">
        <ModalExample />
      </Example>
      <Example name="MapSheet">
        <MapSheetExample />
      </Example>
      <Example name="ClickOutside">
        <ClickOutsideExample />
      </Example>
    </Section>
    <Section title="Headers">
      <Example name="ModalHeader">
        <ModalHeader
          title="Favourites"
          headerLeft={<Text>Left</Text>}
          headerRight={<Text>Right</Text>}
        />
      </Example>
      <Example name="AnimatedHeader, after a scroll of 50 to 100">
        <HeaderExample />
      </Example>
      <Example name="HeaderItems, title alone">
        <View className="bg-white">
          <HeaderItems title="Black Forest Trail" goBack={() => {}} />
        </View>
      </Example>
    </Section>
  </>
);

function SheetExample() {
  const sheet = useRef<BottomSheetHandle>(null);
  const second = useRef<BottomSheetHandle>(null);
  const [lines, setLines] = useState(3);
  return (
    <>
      <LinkButton name="Open the sheet" onPress={() => sheet.current?.present()} />
      <BottomSheet ref={sheet} title="Travel group">
        <View className="gap-3 px-4 pb-4">
          <Text role="heading" size="xl" weight="semibold">
            Travel group
          </Text>
          <Select items={sortOptions} initialSort="relevance" iconName="dropdown" />
          <TextInput
            aria-label="Note"
            placeholder="A note"
            className="h-11 rounded-md border border-ui-outline px-3 font-radioCanada"
          />
          <LinkButton name="Make it longer" onPress={() => setLines(lines + 10)} />
          <LinkButton name="Open a second sheet" onPress={() => second.current?.present()} />
          {Array.from({length: lines}, (_, line) => (
            <Text key={line}>Line {line + 1}</Text>
          ))}
          <LinkButton name="Close" onPress={() => sheet.current?.dismiss()} />
        </View>
        <BottomSheet ref={second} title="Second sheet">
          <Text className="px-4 pb-8">It stands above the first, and closes before it.</Text>
        </BottomSheet>
      </BottomSheet>
    </>
  );
}

function ModalExample() {
  const modal = useRef<CustomModalHandle>(null);
  return (
    <>
      <LinkButton name="Open the page" onPress={() => modal.current?.showModal()} />
      <CustomModal
        ref={modal}
        aria-label="Facilities"
        containerStyle={{paddingHorizontal: 16}}
        headerButton={HeaderButton}
      >
        <Text className="py-4">Whatever fills a whole screen, sheets and photos included.</Text>
        <SheetExample />
        <View className="-mx-4 flex-1">
          <CarouselComponent images={photos} />
        </View>
      </CustomModal>
    </>
  );
}

const HeaderButton = () => <Text>Header button</Text>;

function ClickOutsideExample() {
  const [isVisible, setVisible] = useState(false);
  return (
    <>
      <LinkButton name="Open the layer" onPress={() => setVisible(true)} />
      <ClickOutside
        visible={isVisible}
        onClose={() => setVisible(false)}
        aria-label="Reactions"
        contentClassName="absolute left-4 top-60 flex-row gap-2 rounded-full bg-white px-4 tr-shadow"
      >
        <LinkButton name="Great" onPress={() => setVisible(false)} />
        <LinkButton name="Fun" onPress={() => setVisible(false)} />
      </ClickOutside>
    </>
  );
}

function HeaderExample() {
  const [isFav, setFav] = useState(false);
  const page = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useScrollOffset(page);
  return (
    <View className="h-60 overflow-hidden bg-white">
      <AnimatedScrollView ref={page}>
        {Array.from({length: 20}, (_, line) => (
          <Text key={line} className="p-3">
            Line {line + 1}
          </Text>
        ))}
      </AnimatedScrollView>
      <AnimatedHeader scrollY={scrollY}>
        <HeaderItems
          title="Stellplatz Immenstaad am Bodensee"
          goBack={() => page.current?.scrollTo({y: 0})}
          handleShare={() => {}}
          handleFavourite={() => setFav(!isFav)}
          isFav={isFav}
        />
      </AnimatedHeader>
    </View>
  );
}

const LinkButton = ({name, onPress}: {name: string; onPress: () => void}) => (
  <Pressable role="button" className="min-h-11 justify-center self-start" onPress={onPress}>
    <Text color="textlink" weight="semibold">
      {name}
    </Text>
  </Pressable>
);
