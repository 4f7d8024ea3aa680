import {drawings} from './imageNames';

/** Drawn in the page, as sharp as its screen: nothing has to be fetched. */
export const images = Object.fromEntries(
  Object.entries(drawings).map(([name, {svg, width, height}]) => {
    const scale = window.devicePixelRatio;
    const sized = svg.replace(
      /width="\S+" height="\S+"/,
      `width="${width * scale}" height="${height * scale}"`,
    );
    return [name, `data:image/svg+xml,${encodeURIComponent(sized)}`];
  }),
);
