import {fireEvent, screen} from '@testing-library/react-native';
import {FillingMap} from './FillingMap';

/** Gives the only map on the screen a size. Without a layout event, `FillingMap` renders no map. */
export const fireMapLayout = () => {
  const place = screen.UNSAFE_getByType(FillingMap).find(({props}) => props.onLayout);
  fireEvent(place, 'layout', {nativeEvent: {layout: {width: 375, height: 600}}});
};
