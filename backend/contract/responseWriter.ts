import type {Check, CheckFor} from './checks';
import type {Operation} from './document';

/** Thrown for a response that the contract doesn't allow: a bug in the backend. */
export class ContractViolation extends Error {}

/** Returns a function that checks a handler's status and body and turns them into a response. */
export const createResponseWriter = (
  {id, responsesByStatus}: Operation,
  checkFor: CheckFor,
): ((result: [status: number, body?: unknown]) => Response) => {
  const checks = new Map(
    Object.entries(responsesByStatus).map(([status, content]) => [
      status,
      content ? checkFor(content.schema) : requireNoBody,
    ]),
  );
  return ([status, body]) => {
    // `default` only covers failures: the status of a success must be listed.
    const listed = status < 400 || status in responsesByStatus ? `${status}` : 'default';
    const problems = checks.get(listed)?.(body) ?? ['it is not listed'];
    if (problems.length) {
      throw new ContractViolation(
        `${id} ${status} breaks the contract: ${shorten(problems).join('; ')}`,
      );
    }
    const type = responsesByStatus[listed]?.type;
    if (!type) return new Response(null, {status});
    return type === 'application/json'
      ? Response.json(body, {status})
      : new Response(body as BodyInit, {status, headers: {'Content-Type': type}});
  };
};

const requireNoBody: Check = (body) => (body === undefined ? [] : ['there must be no body']);

const MAX_PROBLEMS = 3;
const shorten = (problems: string[]) =>
  problems.length > MAX_PROBLEMS
    ? [...problems.slice(0, MAX_PROBLEMS), `and ${problems.length - MAX_PROBLEMS} more`]
    : problems;
