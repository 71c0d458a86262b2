import type { Id } from 'app/core/id';

/** A category as shoppers see it, with those below it. */
export interface FrontCategoryNode {
  current?: {
    id: Id;
    name: string;
    logo?: string;
    /** 1 for the top ones. */
    level: number;
  };
  children?: FrontCategoryNode[];
}
