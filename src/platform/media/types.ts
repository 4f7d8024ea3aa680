import type {ImageProps} from 'expo-image';

export type {ImageProps};
export type VideoProps = {url: string; controls?: boolean};
