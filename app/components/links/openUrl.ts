import { isWeb } from 'app/core/edition';
import { Linking } from 'react-native';
import { openInNewWindow, openInSameWindow } from './openInSameWindow';

/** Lets the system open a URL: a phone number, a website or another app. Resolves to whether an app has opened it. */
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

/** Opens a file that the user may want to save. In browsers the current page stays open. */
export const openFile = async (url: string): Promise<boolean> =>
  isWeb ? openInNewWindow(url) : openUrl(url);
