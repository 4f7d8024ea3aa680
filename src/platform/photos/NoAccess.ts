/** The phone keeps the app from it, as its traveller has chosen. Most phones ask them only once. */
export class NoAccess extends Error {
  constructor(readonly to: 'camera' | 'photos') {
    super(`No access to the ${to}`);
  }
}
