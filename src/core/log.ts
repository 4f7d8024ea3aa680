type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** For URLs in logs and analytics: the query can contain API keys and positions. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '');

/** Leaves out the headers and body of a failed request, which contain tokens and passwords. */
const describe = (value: unknown): unknown => {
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

const write =
  (level: Level) =>
  (...parts: unknown[]) => {
    const described = parts.map(describe);
    console[level](...described);
    listener?.(level, described);
  };

/** Use it instead of `console`. Log ids, but never tokens, names, addresses or positions. */
export const log = {error: write('error'), warn: write('warn'), info: write('info')};
