import { isWeb } from 'app/core/edition';
import { Linking } from 'react-native';
import { openInNewWindow, openInSameWindow } from './openInSameWindow';

/** Hands an address to the system: a phone number, a web page, another app. Answers whether something took it. */
export async function openUrl(url: string): Promise<boolean> {
  if (isWeb) return openInSameWindow(url);
  try {
    await Linking.openURL(url);
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

/** Hands a file over that people keep, while they go on here. */
export const openFile = async (url: string): Promise<boolean> =>
  isWeb ? openInNewWindow(url) : openUrl(url);
