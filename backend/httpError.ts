/**
 * Throw this in a route or in `domain/` to send an error response, with the body that the app expects (`ErrorBody`).
 */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}
