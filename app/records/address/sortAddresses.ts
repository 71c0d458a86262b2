import type { ReceiverInfo } from 'app/records/address';

/** The default address leads, the others follow by their last change. */
export function sortAddresses(addresses: readonly ReceiverInfo[]): ReceiverInfo[] {
  const newestFirst = [...addresses].sort((one, other) => other.updatedAt - one.updatedAt);
  const first = newestFirst.find(({ isDefault }) => isDefault);
  return first ? [first, ...newestFirst.filter((address) => address !== first)] : newestFirst;
}
