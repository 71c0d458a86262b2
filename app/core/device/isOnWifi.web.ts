/** Browsers that don't report the connection type count as Wi-Fi. */
export async function isOnWifi(): Promise<boolean> {
  const { connection } = navigator as { connection?: { type?: string } };
  return (connection?.type ?? 'wifi') === 'wifi';
}
