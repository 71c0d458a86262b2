import type { Sku } from 'app/domain/item';

/** A variant of a bundle. Depending on the endpoint, the bundle price is in the variant or next to it. */
export type BundleEntry = Sku | { sku: Sku; freeMixInfo?: Sku['freeMixInfo'] };

export const toBundleSku = (entry: BundleEntry): Sku =>
  'sku' in entry ? { ...entry.sku, freeMixInfo: entry.freeMixInfo ?? entry.sku.freeMixInfo } : entry;
