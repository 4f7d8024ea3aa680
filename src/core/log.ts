type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** An address as logs and measurements may keep it: the query can hold keys and positions. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '');

/** Of a failed request only what names it: its headers and body hold tokens and passwords. */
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
/** Hears what is logged, in the form that the console gets. */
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

/** The one way to the console. Ids may be logged; tokens, names, addresses and positions may not. */
export const log = {error: write('error'), warn: write('warn'), info: write('info')};
