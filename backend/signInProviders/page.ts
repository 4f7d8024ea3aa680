import {html, raw} from 'hono/html';
import type {Locale} from '../world/model';
import {people, type Provider} from './people';
import {texts} from './texts';

/**
 * A page to choose an account, like the phone's own dialog. It posts the chosen account to the app.
 */
export const renderAccountChooser = (provider: Provider, locale: Locale) =>
  html`<!doctype html>
    <html lang="${locale}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${texts.choose[locale]}</title>
      <style>
        ${raw(styles)}
      </style>
      <h1>${texts.choose[locale]}</h1>
      <p>${provider === 'google' ? 'Google' : 'Apple'}</p>
      ${people[provider].map(
        ({name, email}) =>
          html`<form>
            <input type="hidden" name="email" value="${email}" />
            <button class="person"><b>${name}</b><br />${email}</button>
          </form>`,
      )}
      <form class="other">
        <input
          type="email"
          name="email"
          required
          placeholder="${texts.other[locale]}"
          aria-label="${texts.other[locale]}"
        />
        <button>${texts.next[locale]}</button>
      </form>
      <button id="cancel">${texts.cancel[locale]}</button>
      <script>
        ${raw(`(${script})()`)};
      </script>
    </html>`;

const styles = `
  body { margin: 0; padding: 20px 24px; font: 16px/22px system-ui, sans-serif; color: #1c3a3e }
  h1 { margin: 0; font-size: 20px; line-height: 28px }
  p { margin: 0 0 8px; color: #537679 }
  button { min-height: 44px; border: 0; background: none; font: inherit; color: #0c8746; cursor: pointer }
  .person { width: 100%; padding: 10px 0; border-bottom: 1px solid #dfe8e6; text-align: left; color: inherit }
  .other { display: flex; gap: 8px; margin: 12px 0 4px }
  input { flex: 1; min-width: 0; padding: 0 12px; border: 1px solid #a9bfbd; border-radius: 6px; font: inherit }
  #cancel { padding: 0 }`;

/** Runs in the page. A normal form submit would add an entry to the browser's history. */
const script = `() => {
  const finish = (result) => parent.postMessage({result}, location.origin);
  addEventListener('submit', async (event) => {
    event.preventDefault();
    const choice = {method: 'POST', body: new FormData(event.target)};
    finish(await (await fetch(location.href, choice)).json());
  });
  document.getElementById('cancel').onclick = () => finish();
  addEventListener('keydown', ({key}) => key === 'Escape' && finish());
}`;
