import type { Id } from 'app/core/id';

/** A product category as shown to customers, with its subcategories. */
export interface FrontCategoryNode {
  current?: {
    id: Id;
    name: string;
    logo?: string;
    /** 1: top-level category */
    level: number;
  };
  children?: FrontCategoryNode[];
}
