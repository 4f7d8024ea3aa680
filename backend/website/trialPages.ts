import {Hono} from 'hono';
import {html} from 'hono/html';
import type {Environment} from '../contract/backend';
import {renderPage} from './page';

/** Pages to try the web view with. */
export const trialPages = new Hono<Environment>();

trialPages.get('/form', (c) =>
  c.html(
    renderPage(
      'A form',
      html`<form action="headers">
        <p>
          <label>Your message <input name="message" style="font: inherit; width: 100%" /></label>
        </p>
        <button style="font: inherit; padding: 12px 24px">Send</button>
      </form>`,
    ),
  ),
);

trialPages.get('/links', (c) =>
  c.html(
    renderPage(
      'Links of every kind',
      html`<ul style="line-height: 3">
          ${links.map(([name, url]) => html`<li><a href="${url}">${name}</a></li>`)}
          <li><a href="headers" target="_blank">A page in a new window</a></li>
        </ul>
        <iframe src="about:blank" title="An empty frame" height="40"></iframe>
        <iframe src="data:text/html,In a frame" title="A frame with a text" height="40"></iframe>`,
    ),
  ),
);

const links = [
  ['A page', 'headers'],
  // The app knows payment redirects by this part of the URL.
  ['A payment redirect', 'headers?from=hooks.stripe.com'],
  ['A mail', 'mailto:anna@tarvio.example'],
  ['A call', 'tel:+31201234567'],
  ['A place on the map', 'geo:52.09,5.12'],
  ['The app itself', 'tarvio://journeys'],
  ['Another Android app', 'intent://maps.google.com/#Intent;scheme=https;end'],
  ['A script', 'javascript:alert("A script ran")'],
  ['A file', 'file:///etc/hosts'],
];

trialPages.get('/headers', (c) =>
  c.html(
    renderPage(
      'What came with the request',
      html`<dl>
        ${Object.entries(c.req.header()).map(
          ([name, value]) =>
            html`<dt><b>${name}</b></dt>
              <dd style="overflow-wrap: anywhere">${value.replace(TOKEN, '$1…')}</dd>`,
        )}
      </dl>`,
    ),
  ),
);

/** Shows only the start of a token, which is enough to see that one was sent. */
const TOKEN = /^(Bearer .{8}).+/;
