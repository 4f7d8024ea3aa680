import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Heading} from './text/Heading';

type Side = ReactNode | (() => ReactNode);
type Props = {title: string; headerLeft?: Side; headerRight?: Side};

/** The header of modal screens. The title is text, not a message id. */
export const ModalHeader = ({title, headerLeft, headerRight}: Props) => (
  <View className="bg-white">
    <Heading size="h5" className="px-16 py-6 text-center">
      {title}
    </Heading>
    <View className="absolute inset-y-0 left-4 justify-center">{renderSide(headerLeft)}</View>
    <View className="absolute inset-y-0 right-4 justify-center">{renderSide(headerRight)}</View>
  </View>
);

const renderSide = (side: Side) => (typeof side === 'function' ? side() : side);
