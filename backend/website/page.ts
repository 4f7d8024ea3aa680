import {html} from 'hono/html';
import type {Locale} from '../world/model';

type Content = ReturnType<typeof html>;

/** What all pages of the website look like. */
export const renderPage = (title: string, content: Content, locale: Locale = 'en') =>
  html`<!doctype html>
    <html lang="${locale}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <body style="font: 16px/1.5 sans-serif; margin: 24px; color: #1c3a3e">
        <!-- The app may lay its close button over the corner. -->
        <h1 style="margin-right: 32px; overflow-wrap: anywhere">${title}</h1>
        ${content}
      </body>
    </html>`;
