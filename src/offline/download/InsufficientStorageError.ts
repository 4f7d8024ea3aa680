export class InsufficientStorageError extends Error {
  override name = 'InsufficientStorageError';

  /** In bytes. */
  constructor(required: number, available: number) {
    super(
      `Not enough storage space. Required: ${toMegabytes(required)} MB, available: ${toMegabytes(available)} MB`,
    );
  }
}

const toMegabytes = (bytes: number) => Math.round(bytes / 1024 / 1024);
