import { useStoreRequest } from 'app/core/loading/useStoreRequest';

/**
 * Returns the balance of a seller's wallet, but doesn't load it: the wallet's screens do that together with other data,
 * and so does each withdrawal.
 */
export function useBalance() {
  const {
    data: amount,
    error,
    refetch,
  } = useStoreRequest({ type: 'wallet/getWalletAmount' }, ({ wallet }) => wallet.amount, { enabled: false });
  return { amount, hasFailed: error !== undefined && amount.usableAmount === undefined, refetch };
}
