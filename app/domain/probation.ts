import type { Id } from 'app/core/id';

/** A product that people may try for free. */
export interface Probation {
  id: Id;
  itemId?: Id;
  itemName?: string;
  publishAt?: number;
  status?: number;
}

export interface ProbationReport {
  id: Id;
  content?: string;
}

export interface ProbationRule {
  advertise: string;
  detail: string;
}
