import {isNonProductionBuild} from '@/core/configRegistry';
import {IS_IOS} from '@/core/platformFlags';

export type TestProps = {id: string; disableAccessible?: boolean};

/** Marks a view for test tools; the builds that travellers get carry no marks. */
export function testProperties(testID: string, disableAccessible = false) {
  if (!isNonProductionBuild()) return {};
  return {
    ...(disableAccessible && {accessible: false}),
    // Android's test tools find a view by its label only.
    ...(IS_IOS ? {testID} : {accessibilityLabel: testID}),
  };
}
