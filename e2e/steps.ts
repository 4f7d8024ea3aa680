import type {Phone} from './harness';

/** What several scenarios do. */
export const openDevelopmentPage = async ({press}: Phone) => {
  await press('Account');
  await press('Development');
};
