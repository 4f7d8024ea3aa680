/** The traveller has denied the permission. Most phones don't show the prompt a second time. */
export class PermissionDeniedError extends Error {
  constructor(readonly to: 'camera' | 'photos') {
    super(`No access to the ${to}`);
  }
}
