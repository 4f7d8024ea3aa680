import type {BuildKeys} from './types';

export const buildKeys: BuildKeys = {bexora: process.env.EXPO_PUBLIC_BEXORA_PRIVATE_KEY};
