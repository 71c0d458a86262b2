/** An answer outside 2xx: thrown anywhere below a call, sent as the app's `ErrorBody`. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}
