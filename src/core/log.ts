type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** For URLs in logs and analytics: the query can contain API keys and positions. */
export const withoutQuery = (url: string) => url.replace(/[?#].*$/s, '');

/** Leaves out the headers and body of a failed request, which contain tokens and passwords. */
const redact = (value: unknown): unknown => {
  if (!isRecord(value) || !isRecord(value.config)) return value;
  const {config, response, message, code} = value;
  return {
    message,
    code,
    method: config.method,
    url: typeof config.url === 'string' ? withoutQuery(config.url) : undefined,
    status: isRecord(response) ? response.status : undefined,
  };
};

type Level = 'error' | 'warn' | 'info';
type Listener = (level: Level, parts: unknown[]) => void;

let listener: Listener | undefined;
/** Calls `listen` with everything that is logged, as the console gets it. Allows one listener. */
export const onLog = (listen: Listener) => {
  listener = listen;
};

const createLogFunction =
  (level: Level) =>
  (...parts: unknown[]) => {
    const redacted = parts.map(redact);
    console[level](...redacted);
    listener?.(level, redacted);
  };

/** Use it instead of `console`. Log ids, but never tokens, names, addresses or positions. */
export const log = {
  error: createLogFunction('error'),
  warn: createLogFunction('warn'),
  info: createLogFunction('info'),
};
