import type {Check, CheckFor} from './checks';
import type {Operation} from './document';

/** Thrown for a response that the contract doesn't allow: a bug in the backend. */
export class Breach extends Error {}

/** Returns a function that checks a handler's status and body and turns them into a response. */
export const createWriter = (
  {id, answers}: Operation,
  checkFor: CheckFor,
): ((answer: [status: number, body?: unknown]) => Response) => {
  const checks = new Map(
    Object.entries(answers).map(([status, content]) => [
      status,
      content ? checkFor(content.schema) : demandNothing,
    ]),
  );
  return ([status, body]) => {
    // `default` only covers failures: the status of a success must be listed.
    const listed = status < 400 || status in answers ? `${status}` : 'default';
    const problems = checks.get(listed)?.(body) ?? ['it is not listed'];
    if (problems.length) {
      throw new Breach(`${id} ${status} breaks the contract: ${shorten(problems).join('; ')}`);
    }
    const type = answers[listed]?.type;
    if (!type) return new Response(null, {status});
    return type === 'application/json'
      ? Response.json(body, {status})
      : new Response(body as BodyInit, {status, headers: {'Content-Type': type}});
  };
};

const demandNothing: Check = (body) => (body === undefined ? [] : ['there must be no body']);

const MOST = 3;
const shorten = (problems: string[]) =>
  problems.length > MOST
    ? [...problems.slice(0, MOST), `and ${problems.length - MOST} more`]
    : problems;
