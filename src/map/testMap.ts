import {fireEvent, screen} from '@testing-library/react-native';
import {FillingMap} from './FillingMap';

/** Gives the one map on the screens its size: without a layout there is no picture. */
export const layOutMap = () => {
  const place = screen.UNSAFE_getByType(FillingMap).find(({props}) => props.onLayout);
  fireEvent(place, 'layout', {nativeEvent: {layout: {width: 375, height: 600}}});
};
