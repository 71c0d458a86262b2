import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const KEEPS_PORTRAIT = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

type Application = AndroidConfig.Manifest.ManifestApplication & {
  property?: { $: { 'android:name': string; 'android:value': string } }[];
};

/**
 * Keeps the app in portrait on tablets and unfolded phones. Since Android 16, they rotate every app that doesn't set
 * this property.
 */
const withPortraitTablets: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application: Application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = application.property?.filter(({ $ }) => $['android:name'] !== KEEPS_PORTRAIT) ?? [];
    application.property = [...others, { $: { 'android:name': KEEPS_PORTRAIT, 'android:value': 'true' } }];
    return manifest;
  });

export default withPortraitTablets;
