/**
 * Describes an article by nothing more than its id and name.
 */
export interface Article {
  id: number;
  name: string;
}
