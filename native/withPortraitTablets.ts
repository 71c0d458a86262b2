import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const KEEPS_PORTRAIT = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** From Android 16 on tablets and unfolded phones turn every app that doesn't ask them to leave it upright. */
const withPortraitTablets: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const property = [{ $: { 'android:name': KEEPS_PORTRAIT, 'android:value': 'true' } }];
    Object.assign(application, { property });
    return manifest;
  });

export default withPortraitTablets;
