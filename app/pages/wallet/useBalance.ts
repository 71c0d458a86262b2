import { useStoreRequest } from 'app/core/loading/useStoreRequest';

/** The balance of a seller's wallet. Its screens and each withdrawal load it, together with other data of the wallet. */
export function useBalance() {
  const {
    data: amount,
    error,
    refetch,
  } = useStoreRequest({ type: 'wallet/getWalletAmount' }, ({ wallet }) => wallet.amount, { enabled: false });
  return { amount, hasFailed: error !== undefined && amount.usableAmount === undefined, refetch };
}
