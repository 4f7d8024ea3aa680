/** The service doesn't have an edit yet. The app keeps it, and sends it again by itself. */
export class UnsentError extends Error {
  constructor(cause: unknown) {
    super('The edit will be sent again', {cause});
  }
}
