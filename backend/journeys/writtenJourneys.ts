/** A journey from a file in `invented/`. */
export interface WrittenJourney {
  number: number;
  name: string;
  by: string;
  on: string;
  hearts: number;
  tags: readonly string[];
  /** Absent if no road connects the stops. */
  road?: {distanceKm: number; durationMinutes: number};
  is: readonly string[];
  stops: readonly WrittenStop[];
}

interface WrittenStop extends WrittenVisit {
  nights: number;
  activities: WrittenVisit[];
}

export interface WrittenVisit {
  /** "site" is the nearest site to the town, or the town itself if there is none nearby. */
  kind: 'site' | 'town' | 'point';
  /** The town, such as "FR Annecy". */
  where: string;
  title: string;
  at?: {lat: number; lon: number};
  photos: number;
  text?: string;
}

/**
 * Reads journeys in this format:
 *
 *     # 7 Three lakes, two bikes
 *     by Marijke | on 2025-06-14 | hearts 128 | tags lakes cycling | road 312.4 430 | is featured
 *
 *     = site DE Meersburg | nights 2 | photos 3
 *     We arrived with the last ferry.
 *     - Zeppelin museum | photos 1
 *     Two hours, and the children still talk about it.
 *     = town DE Lindau | nights 1
 *     = point The lay-by above the fjord | at 61.2 6.75 | nights 1
 */
export const readJourneys = (text: string): WrittenJourney[] =>
  text.split(/^# /m).slice(1).map(readJourney);

const readJourney = (block: string): WrittenJourney => {
  const [title, facts, ...lines] = block.split('\n');
  const [, number, name] = /^(\d+) (.+)$/.exec(title)!;
  const {by, on, hearts, tags, road, is} = readFields(facts);
  const stops: WrittenStop[] = [];
  let visit: WrittenVisit | undefined;
  for (const line of lines.filter(Boolean)) {
    const [sign, rest] = [line[0], line.slice(2)];
    if (sign === '=') stops.push((visit = readStop(rest)));
    else if (sign === '-') stops.at(-1)!.activities.push((visit = readActivity(rest)));
    else visit!.text = visit!.text ? `${visit!.text}\n${line}` : line;
  }
  const [distanceKm, durationMinutes] = road?.split(' ').map(Number) ?? [];
  return {
    number: Number(number),
    name,
    by,
    on,
    hearts: Number(hearts ?? 0),
    tags: tags?.split(' ') ?? [],
    road: road ? {distanceKm, durationMinutes} : undefined,
    is: is?.split(' ') ?? [],
    stops,
  };
};

const readStop = (line: string): WrittenStop => {
  const [head] = line.split(' | ');
  const {nights} = readFields(line);
  const [, kind, where] = /^(site|town|point) (.+)$/.exec(head)!;
  return {
    ...readVisit(line),
    kind: kind as WrittenVisit['kind'],
    where,
    title: where,
    nights: Number(nights ?? 0),
    activities: [],
  };
};

const readActivity = (line: string): WrittenVisit => ({...readVisit(line), kind: 'point'});

const readVisit = (line: string): WrittenVisit => {
  const [title] = line.split(' | ');
  const {at, photos} = readFields(line);
  const [lat, lon] = at?.split(' ').map(Number) ?? [];
  return {
    kind: 'point',
    where: '',
    title,
    at: at ? {lat, lon} : undefined,
    photos: Number(photos ?? 0),
  };
};

/** Reads a line such as "by Marijke | tags lakes cycling". */
const readFields = (line: string): Partial<Record<string, string>> & {by: string; on: string} => {
  const fields = line.split(' | ').map((field) => {
    const [name] = field.split(' ', 1);
    return [name, field.slice(name.length + 1)];
  });
  return Object.fromEntries(fields);
};
