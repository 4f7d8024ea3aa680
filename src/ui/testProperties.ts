import {isNonProductionBuild} from '@/core/configRegistry';
import {SUPPORTS_TEST_IDS} from '@/core/platformFlags';

export type TestProps = {id: string; disableAccessible?: boolean};

/** Marks a view for test tools. Production builds contain no such marks. */
export function testProperties(testID: string, disableAccessible = false) {
  if (!isNonProductionBuild()) return {};
  return {
    ...(disableAccessible && {accessible: false}),
    ...(SUPPORTS_TEST_IDS ? {testID} : {accessibilityLabel: testID}),
  };
}
