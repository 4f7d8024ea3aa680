import {archives} from './archives';
import type {PackageFiles} from './types';

export const files: PackageFiles = archives;
