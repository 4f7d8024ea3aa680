import {readFileSync} from 'node:fs';
import {parse} from 'yaml';

export type Schema = {readonly [keyword: string]: unknown};

export interface Parameter {
  in: 'path' | 'query' | 'header';
  name: string;
  required?: boolean;
  schema: Schema;
  /** The value is JSON text: the document defines it by `content` instead of `schema`. */
  isJson?: boolean;
}
/** The type and schema of a body. If it has several media types, only the first one counts. */
interface Content {
  type: string;
  schema: Schema;
}
export interface Operation {
  id: string;
  method: string;
  /** Such as "/v1/users/{username}". */
  path: string;
  /** Whether the user must be signed in. API keys aren't checked: new developers have none. */
  needsUser: boolean;
  parameters: Parameter[];
  body?: Content & {required: boolean};
  /** By status. "default" is for failures that aren't listed. */
  responsesByStatus: Record<string, Content | undefined>;
}

/** Reads an OpenAPI 3.0 document. Fixed paths come first: the router takes the first match. */
export const readDocument = (file: string) => {
  const source = parse(readFileSync(file, 'utf8')) as Source;
  // "{" sorts after all letters, so paths with parameters come last.
  const paths = Object.entries(source.paths).sort(([a], [b]) => (a < b ? -1 : 1));
  const operations = paths.flatMap(([path, item]) =>
    METHODS.flatMap((method) => {
      const operation = item[method];
      return operation ? [readOperation(source, {...operation, path, method}, item)] : [];
    }),
  );
  return {operations, schemas: source.components?.schemas ?? {}};
};

const METHODS = ['get', 'post', 'put', 'patch', 'delete'] as const;

const readOperation = (
  source: Source,
  operation: OperationSource & Pick<Operation, 'path' | 'method'>,
  {parameters: shared = []}: PathSource,
): Operation => {
  const {operationId: id, path, method, parameters = [], requestBody, responses} = operation;
  const body = resolve(source, requestBody);
  const content = readContent(body);
  const responsesByStatus = Object.entries(responses).map(([status, response]) => [
    status,
    readContent(resolve(source, response)),
  ]);
  return {
    id,
    method,
    path,
    needsUser: needsUser(source, operation.security ?? source.security),
    parameters: [...shared, ...parameters].map((parameter) =>
      readParameter(resolve(source, parameter)!),
    ),
    body: content && {...content, required: body?.required ?? false},
    responsesByStatus: Object.fromEntries(responsesByStatus),
  };
};

const readParameter = ({content, schema = {}, ...parameter}: ParameterSource): Parameter => {
  const json = content?.['application/json'];
  return json ? {...parameter, schema: json.schema ?? {}, isJson: true} : {...parameter, schema};
};

/** One of the listed security schemes is enough. A user is needed if all of them require one. */
const needsUser = ({components}: Source, alternatives: Security = []) =>
  alternatives.length > 0 &&
  alternatives.every((schemes) =>
    Object.keys(schemes).some((scheme) => components?.securitySchemes?.[scheme].type === 'http'),
  );

const readContent = (body?: BodySource): Content | undefined => {
  const [first] = Object.entries(body?.content ?? {});
  return first && {type: first[0], schema: first[1].schema ?? {}};
};

/** Follows a reference such as "#/components/responses/Failed". */
const resolve = <Part extends object>(source: Source, part?: Part | Reference): Part | undefined =>
  part && '$ref' in part
    ? part.$ref
        .split('/')
        .slice(1)
        .reduce<any>((value, step) => value[step], source)
    : part;

type Reference = {$ref: string};
type Contents = Record<string, {schema?: Schema}>;
type BodySource = {required?: boolean; content?: Contents};
type ParameterSource = Omit<Parameter, 'schema'> & {schema?: Schema; content?: Contents};
type Security = Record<string, string[]>[];
interface OperationSource {
  operationId: string;
  security?: Security;
  parameters?: (ParameterSource | Reference)[];
  requestBody?: BodySource | Reference;
  responses: Record<string, BodySource | Reference>;
}
type PathSource = {parameters?: (ParameterSource | Reference)[]} & {
  [Method in (typeof METHODS)[number]]?: OperationSource;
};
interface Source {
  paths: Record<string, PathSource>;
  security?: Security;
  components?: {schemas?: Record<string, Schema>; securitySchemes?: Record<string, {type: string}>};
}
