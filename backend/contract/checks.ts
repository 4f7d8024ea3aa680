import Ajv, {type ErrorObject, type ValidateFunction} from 'ajv';
import addFormats from 'ajv-formats';
import type {Schema} from './document';

/** Returns what is wrong with a value, such as "items.0.name is missing". Empty if it is valid. */
export type Check = (value: unknown) => string[];
export type CheckFor = (schema: Schema) => Check;

interface Rules {
  /** Refuses fields that the schema doesn't list. */
  listedFieldsOnly?: boolean;
  /** Converts text to numbers, booleans and lists, directly in the checked value. */
  fromText?: boolean;
}

/** Creates checks for schemas, which may refer to `records`. Schemas are compiled at first use. */
export const createChecks = (records: Record<string, Schema>, rules: Rules): CheckFor => {
  let ajv: Ajv | undefined;
  const translate = (schema: Schema) => toJsonSchema(schema, rules);
  const prepare = () => {
    ajv = new Ajv({
      strict: false,
      allErrors: true,
      coerceTypes: rules.fromText ? 'array' : false,
    });
    addFormats(ajv);
    const schemas = mapValues(records, translate);
    return ajv.addSchema({$id: DOCUMENT, components: {schemas}});
  };
  return (schema) => {
    let validate: ValidateFunction | undefined;
    return (value) => {
      validate ??= (ajv ?? prepare()).compile(translate(schema));
      return validate(value) ? [] : validate.errors!.filter(isInformative).map(describeError);
    };
  };
};

const DOCUMENT = 'document';

/** Converts a schema of OpenAPI 3.0 to JSON Schema, which doesn't know `nullable`. */
const toJsonSchema = ({nullable, ...schema}: Schema, rules: Rules): Schema => {
  const translate = (part: Schema) => toJsonSchema(part, rules);
  const result: Record<string, unknown> = {...schema};
  if (typeof schema.$ref === 'string') result.$ref = DOCUMENT + schema.$ref;
  for (const keyword of ['items', 'not', 'additionalProperties']) {
    if (isSchema(schema[keyword])) result[keyword] = translate(schema[keyword]);
  }
  for (const keyword of ['allOf', 'anyOf', 'oneOf']) {
    if (Array.isArray(schema[keyword])) result[keyword] = schema[keyword].map(translate);
  }
  if (isSchema(schema.properties)) {
    result.properties = mapValues(schema.properties as Record<string, Schema>, translate);
    if (rules.listedFieldsOnly) result.additionalProperties ??= false;
  }
  // Schemas with `allOf` have no `type` to which null could be added. With `anyOf`, errors would also
  // say that the value isn't null.
  return nullable ? {if: {type: 'null'}, else: result} : result;
};

const isSchema = (value: unknown): value is Schema => typeof value === 'object' && value !== null;

const mapValues = <From, To>(record: Record<string, From>, change: (value: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]));

/** An "if" error only says that "else" has failed. The errors of "else" say why. */
const isInformative = ({keyword}: ErrorObject) => keyword !== 'if';

const describeError = ({instancePath, keyword, message, params}: ErrorObject) => {
  const field = (name?: string) =>
    [...instancePath.split('/').slice(1), name].filter(Boolean).join('.') || 'it';
  if (keyword === 'additionalProperties')
    return `${field(params.additionalProperty)} is not listed`;
  if (keyword === 'required') return `${field(params.missingProperty)} is missing`;
  if (keyword === 'enum') return `${field()} must be one of ${params.allowedValues.join(', ')}`;
  return `${field()} ${message}`;
};
