export const folderKinds = ['geolocations', 'pois', 'photos', 'tiles'] as const;

const PATH = new RegExp(`^(/(?:${folderKinds.join('|')})/[\\w-]+)(?:/(.+))?$`);

/**
 * Splits "/tiles/7/10/5/3.png" into the folder "/tiles/7" and the name "10/5/3.png". Throws for
 * paths outside of these folders, so that nobody deletes other files by mistake.
 */
export const splitPath = (path: string, baseDir = ''): [folder: string, name: string] => {
  const below = path.startsWith(baseDir) ? path.slice(baseDir.length) : '';
  const [, folder, name = ''] = PATH.exec(below) ?? [];
  if (!folder) throw new Error(`${path} is no path into the files of a country`);
  return [folder, name];
};
