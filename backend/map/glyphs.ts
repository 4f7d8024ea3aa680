import {join} from 'node:path';
import TinySDF from '@mapbox/tiny-sdf';
import {createCanvas, GlobalFonts} from '@napi-rs/canvas';
import {PbfWriter} from 'pbf';
import {lazy, memoize} from '../memoize';

/** The app's own fonts, by the names that styles use. */
const fonts = new Map(
  ['Regular', 'Medium', 'SemiBold', 'Bold'].map((weight) => [
    `Radio Canada Big ${weight}`,
    lazy(() => {
      const family = `RadioCanadaBig-${weight}`;
      GlobalFonts.registerFromPath(join(__dirname, `../../src/ui/fonts/${family}.ttf`), family);
      return family;
    }),
  ]),
);

/** The name under which a canvas knows a font of the map. Undefined for unknown fonts. */
export const fontFamily = (name: string) => fonts.get(name)?.();

/** 256 characters, starting at `first`, as the distance fields that map libraries need for text. */
export const glyphs = memoize(50, (font: string, first: number) => {
  const pen = new Pen({...GLYPH, fontFamily: `"${fontFamily(font)}"`});
  const pbf = new PbfWriter();
  pbf.writeMessage(
    1,
    () => {
      pbf.writeStringField(1, font);
      pbf.writeStringField(2, `${first}-${first + 255}`);
      for (let code = first; code < first + 256; code++) {
        if (isPrintable(code)) pbf.writeMessage(3, writeGlyph, {code, pen});
      }
    },
    undefined,
  );
  return Buffer.from(pbf.finish());
});

/** Map libraries expect glyphs of 24 pixels with a border of 3. */
const GLYPH = {fontSize: 24, buffer: 3, radius: 8, cutoff: 0.25};
/** The distance in pixels from the baseline up to the line from which map libraries measure. */
const BASELINE = 27;

class Pen extends TinySDF {
  _createCanvas(size: number) {
    return createCanvas(size, size);
  }
}

/** Scripts that the fonts don't have are left out, so that maps show nothing instead of boxes. */
const isPrintable = (code: number) =>
  code >= 0x20 &&
  !(code >= 0x7f && code < 0xa0) &&
  (code < 0x250 || (code >= 0x1e00 && code < 0x2200));

const writeGlyph = ({code, pen}: {code: number; pen: Pen}, pbf: PbfWriter) => {
  const glyph = pen.draw(String.fromCodePoint(code));
  pbf.writeVarintField(1, code);
  if (glyph.glyphWidth && glyph.glyphHeight) pbf.writeBytesField(2, new Uint8Array(glyph.data));
  pbf.writeVarintField(3, glyph.glyphWidth);
  pbf.writeVarintField(4, glyph.glyphHeight);
  pbf.writeSVarintField(5, Math.round(glyph.glyphLeft));
  pbf.writeSVarintField(6, Math.round(glyph.glyphTop) - BASELINE);
  pbf.writeVarintField(7, Math.round(glyph.glyphAdvance));
};
