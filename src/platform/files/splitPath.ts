export const folderKinds = ['geolocations', 'pois', 'photos', 'tiles'] as const;

const PATH = new RegExp(`^(/(?:${folderKinds.join('|')})/[\\w-]+)(?:/(.+))?$`);

/**
 * "/tiles/7/10/5/3.png" is "10/5/3.png" in the folder "/tiles/7". Whoever names less than a folder, or
 * another one, gets an error: he might be about to delete it.
 */
export const splitPath = (path: string, baseDir = ''): [folder: string, name: string] => {
  const below = path.startsWith(baseDir) ? path.slice(baseDir.length) : '';
  const [, folder, name = ''] = PATH.exec(below) ?? [];
  if (!folder) throw new Error(`${path} is no path into the files of a country`);
  return [folder, name];
};
