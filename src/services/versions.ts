/** Compares the parts as numbers: 4.9.12 is lower than 4.10. Throws if one isn't a version. */
export function isLowerVersion(version: string, than: string) {
  const own = parse(version);
  const other = parse(than);
  for (let i = 0; i < Math.max(own.length, other.length); i++) {
    const difference = (own[i] ?? 0) - (other[i] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}

/** What follows a hyphen or a plus names a build, not a version. */
const parse = (version: string) => {
  const [numbers] = version.trim().match(/^\d+(\.\d+)*(?=[-+]|$)/) ?? [];
  if (!numbers) throw new Error(`"${version}" is not a version`);
  return numbers.split('.').map(Number);
};
