import { isWeb } from 'app/core/edition';
import { Linking } from 'react-native';
import { openBeside, openHere } from './openHere';

/** Hands an address to the system: a phone number, a web page, another app. Answers whether something took it. */
export async function openUrl(address: string): Promise<boolean> {
  if (isWeb) return openHere(address);
  try {
    await Linking.openURL(address);
    return true;
  } catch (failure) {
    console.error(failure);
    return false;
  }
}

/** Hands a file over that people keep, while they go on here. */
export const openFile = async (address: string): Promise<boolean> =>
  isWeb ? openBeside(address) : openUrl(address);
