import {startActivityAsync} from 'expo-intent-launcher';
import {links} from '.';

test.each([
  ['intent://pay/7?a=b#Intent;scheme=bank;package=com.bank;end', 'bank://pay/7?a=b'],
  ['intent://pay#Intent;component=com.bank/.Transfer;scheme=bank;S.to=me;end', 'bank://pay'],
])('opens only the URL of "%s"', async (link, data) => {
  await links.openUrl(link);
  expect(startActivityAsync).toHaveBeenLastCalledWith('android.intent.action.VIEW', {
    data,
    category: 'android.intent.category.BROWSABLE',
    flags: 0x10000000,
  });
});

test('opens nothing if an intent has no URL', async () => {
  jest.mocked(startActivityAsync).mockClear();
  const link = 'intent:#Intent;action=android.intent.action.CALL;component=com.bank/.Transfer;end';
  await expect(links.openUrl(link)).rejects.toThrow('cannot be opened');
  expect(startActivityAsync).not.toHaveBeenCalled();
});
