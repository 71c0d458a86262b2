import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

export async function isOnWifi(): Promise<boolean> {
  const { type } = await getNetworkStateAsync();
  return type === NetworkStateType.WIFI;
}
