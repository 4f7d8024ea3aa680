import type {Context} from 'hono';
import {locales, type Locale} from '../world/model';
import type {Environment} from './backend';
import type {CheckFor} from './checks';
import type {Operation, Parameter} from './document';
import type {ServiceRequest, User} from './handlers';
import {refuse} from './refuse';

type HonoContext = Context<Environment>;

/** Returns a function that reads the requests for an operation, and refuses invalid ones. */
export const createRequestReader = (
  {needsUser, parameters, body}: Operation,
  checkText: CheckFor,
  checkBody: CheckFor,
) => {
  const [jsonParameters, textParameters] = [true, false].map((isJson) =>
    parameters.filter((parameter) => Boolean(parameter.isJson) === isJson),
  );
  const checkGroup = (place: Parameter['in']) =>
    checkText(toObjectSchema(textParameters.filter((parameter) => parameter.in === place)));
  const checkTextParameters = checkGroup('query');
  const checkJsonParameters = checkBody(toObjectSchema(jsonParameters));
  const checks = {
    path: checkGroup('path'),
    query: (query: unknown) => [...checkTextParameters(query), ...checkJsonParameters(query)],
    header: checkGroup('header'),
    body: checkBody(body?.schema ?? {}),
  };

  return async (c: HonoContext): Promise<ServiceRequest> => {
    const {backend} = c.var;
    const headers = c.req.header();
    const optionalUser = readUser(c);
    if (needsUser && !optionalUser) refuseWithoutToken();

    const request = {
      path: c.req.param(),
      query: readQuery(c, jsonParameters),
      body: body && parse('body', await c.req.text()),
    };
    for (const part of ['path', 'query', 'header', 'body'] as const) {
      if (part === 'body' && request.body === undefined && !body?.required) continue;
      // Checks a copy of the headers: the check converts values, but handlers need the text.
      const [problem] = checks[part](part === 'header' ? {...headers} : request[part]);
      if (problem) refuse(400, 400, `${part}: ${problem}`);
    }
    const locale = readLocale(c);
    const {origin} = new URL(c.req.url);
    const result = {
      ...backend,
      ...request,
      headers,
      optionalUser,
      user: optionalUser!,
      locale,
      origin,
    };
    if (!optionalUser)
      Object.defineProperty(result, 'user', {get: refuseWithoutToken, enumerable: false});
    return result;
  };
};

const refuseWithoutToken = () => refuse(401, 401, 'This needs a valid token');

const toObjectSchema = (parameters: Parameter[]) => {
  // Header names arrive in lower case.
  const named = parameters.map((each) =>
    each.in === 'header' ? {...each, name: each.name.toLowerCase()} : each,
  );
  return {
    type: 'object',
    required: named.filter(({required}) => required).map(({name}) => name),
    properties: Object.fromEntries(named.map(({name, schema}) => [name, schema])),
  };
};

/** A parameter that appears once is a single value. The check converts it if a list is needed. */
const readQuery = (c: HonoContext, jsonParameters: Parameter[]) =>
  Object.fromEntries(
    Object.entries(c.req.queries()).map(([name, values]) => {
      if (jsonParameters.some((parameter) => parameter.name === name)) {
        return [name, parse(`query: ${name}`, values[0])];
      }
      return [name, values.length > 1 ? values : values[0]];
    }),
  );

const parse = (place: string, text: string): unknown => {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return refuse(400, 400, `${place}: it is no JSON`);
  }
};

export const readUser = (c: HonoContext): User | undefined => {
  const token = c.req.header('Authorization')?.replace(/^Bearer /, '');
  const claims = c.var.backend.signIn.verify(token);
  return (
    claims && {
      id: claims.sub,
      email: claims.email,
      isAnonymous: claims.firebase.sign_in_provider === 'anonymous',
      claims,
    }
  );
};

/** Browsers always send a language in the header, so `locale` in the URL takes precedence. */
const readLocale = (c: HonoContext): Locale => {
  const requested = [c.req.query('locale'), c.req.header('Accept-Language')];
  const languages = requested.map((language) => language?.slice(0, 2).toLowerCase());
  return locales.find((locale) => languages.find(Boolean) === locale) ?? 'en';
};
