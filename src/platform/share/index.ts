import {Share} from 'react-native';
import {setStringAsync} from 'expo-clipboard';
import type {Sharing} from './types';

export const sharing: Sharing = {
  async share(message) {
    const {action} = await Share.share({message});
    return action === Share.dismissedAction ? 'dismissed' : 'shared';
  },
  async copy(text) {
    await setStringAsync(text);
  },
};
