import type { Sku } from 'app/domain/item';

/** A variant of a combination. Some answers keep the combination's price beside the variant and not in it. */
export type BundleEntry = Sku | { sku: Sku; freeMixInfo?: Sku['freeMixInfo'] };

export const toBundleSku = (entry: BundleEntry): Sku =>
  'sku' in entry ? { ...entry.sku, freeMixInfo: entry.freeMixInfo ?? entry.sku.freeMixInfo } : entry;
