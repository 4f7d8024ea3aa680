import type {Context} from 'hono';
import {HTTPException} from 'hono/http-exception';

/** The requested `width`, but never more than `original`. Refuses anything but whole numbers. */
export const wantedWidth = (c: Context, original: number) => {
  const width = c.req.query('width') ?? `${original}`;
  if (!/^[1-9]\d*$/.test(width)) {
    throw new HTTPException(400, {message: 'width has to be a whole number above 0'});
  }
  return Math.min(Number(width), original);
};
