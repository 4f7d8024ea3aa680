import type {Context} from 'hono';
import {HTTPException} from 'hono/http-exception';

/** The `width` that a request asks for, up to that of the original. Anything but a whole number is refused. */
export const wantedWidth = (c: Context, original: number) => {
  const width = c.req.query('width') ?? `${original}`;
  if (!/^[1-9]\d*$/.test(width)) {
    throw new HTTPException(400, {message: 'width has to be a whole number above 0'});
  }
  return Math.min(Number(width), original);
};
