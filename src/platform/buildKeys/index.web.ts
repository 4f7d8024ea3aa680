import type {BuildKeys} from './types';

export const buildKeys: BuildKeys = {bexora: undefined};
