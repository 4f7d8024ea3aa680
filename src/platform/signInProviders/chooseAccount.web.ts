import {device} from '../device';
import {addLayer} from '../modal/layerHistory';

/**
 * Imitates the account picker of a phone: shows our own backend's list of accounts over the app.
 * Resolves with what the provider would return, or with undefined if the traveller cancels.
 */
export const chooseAccount = <Result>(provider: string, nonce = '') =>
  new Promise<Result | undefined>((resolve) => {
    const page = document.createElement('iframe');
    page.src = `${device.backendUrl}/services/sign-in-providers/${provider}?nonce=${nonce}`;
    page.title = provider;
    page.style.cssText = 'display: block; width: 100%; height: 100%; border: 0';
    const dialog = document.createElement('dialog');
    dialog.style.cssText = `margin: auto auto 0; width: 100%; max-width: 100%; height: 400px;
      box-sizing: border-box; padding: 0; border: 0; border-radius: 24px 24px 0 0`;
    dialog.append(page);

    const finish = (result?: Result) => {
      window.removeEventListener('message', receive);
      removeLayer();
      dialog.remove();
      resolve(result);
    };
    const receive = ({source, data}: MessageEvent<{result?: Result}>) => {
      if (source === page.contentWindow) finish(data.result);
    };
    const onCancel = () => finish();
    // For the browser's back button.
    const removeLayer = addLayer(() => onCancel);
    window.addEventListener('message', receive);
    // The Escape key, and a click outside the list.
    dialog.addEventListener('cancel', onCancel);
    dialog.addEventListener('click', onCancel);
    document.body.append(dialog);
    dialog.showModal();
  });
