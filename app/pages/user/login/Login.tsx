export interface Params {
  /** After a login the screen goes back. */
  operation?: 'goBack';
}

export { default } from 'app/pages/NotBuilt';
