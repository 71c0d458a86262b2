import type { Id } from 'app/core/id';

/** A product trial: selected users get the product for free and write a report about it. */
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
