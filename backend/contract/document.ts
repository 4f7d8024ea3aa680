import {readFileSync} from 'node:fs';
import {parse} from 'yaml';

export type Schema = {readonly [keyword: string]: unknown};

export interface Parameter {
  in: 'path' | 'query' | 'header';
  name: string;
  required?: boolean;
  schema: Schema;
  /** Its text is JSON, which a document says by a media type instead of a schema. */
  isJson?: boolean;
}
/** What a body is, by its first media type. */
export interface Content {
  type: string;
  schema: Schema;
}
export interface Operation {
  id: string;
  method: string;
  /** With parameters in braces. */
  path: string;
  /** Keys of partners aren't asked for: they are build settings, and a newcomer has none. */
  needsUser: boolean;
  parameters: Parameter[];
  body?: Content & {required: boolean};
  /** By status; "default" is for those that aren't listed. */
  answers: Record<string, Content | undefined>;
}

/** The operations of an OpenAPI 3.0 document. A fixed path comes before one with a parameter in its place. */
export const readDocument = (file: string) => {
  const source = parse(readFileSync(file, 'utf8')) as Source;
  // "{" comes after every letter.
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
  const answers = Object.entries(responses).map(([status, answer]) => [
    status,
    readContent(resolve(source, answer)),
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
    answers: Object.fromEntries(answers),
  };
};

const readParameter = ({content, schema = {}, ...parameter}: ParameterSource): Parameter => {
  const json = content?.['application/json'];
  return json ? {...parameter, schema: json.schema ?? {}, isJson: true} : {...parameter, schema};
};

/** Any one of the listed ways in will do. */
const needsUser = ({components}: Source, ways: Security = []) =>
  ways.length > 0 &&
  ways.every((way) =>
    Object.keys(way).some((scheme) => components?.securitySchemes?.[scheme].type === 'http'),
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
