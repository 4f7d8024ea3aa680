import {useWindowDimensions} from 'react-native';

/** Whether the traveller has chosen a larger font size than the normal one in the settings. */
export const useHasLargeText = () => useWindowDimensions().fontScale > 1;
