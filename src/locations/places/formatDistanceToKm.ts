/** Metres as kilometres, rounded. */
export const formatDistanceToKm = (metres: number, decimals = 2) => {
  const factor = 10 ** decimals;
  return Math.round((metres * factor) / 1000) / factor;
};
