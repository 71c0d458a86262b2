/** Few browsers tell; a desktop's counts as Wi-Fi. */
export async function isOnWifi(): Promise<boolean> {
  const { connection } = navigator as { connection?: { type?: string } };
  return (connection?.type ?? 'wifi') === 'wifi';
}
