import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const KEEPS_PORTRAIT = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

type Application = AndroidConfig.Manifest.ManifestApplication & {
  property?: { $: { 'android:name': string; 'android:value': string } }[];
};

/** From Android 16 on tablets and unfolded phones turn every app that doesn't ask them to leave it upright. */
const withPortraitTablets: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application: Application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = application.property?.filter(({ $ }) => $['android:name'] !== KEEPS_PORTRAIT) ?? [];
    application.property = [...others, { $: { 'android:name': KEEPS_PORTRAIT, 'android:value': 'true' } }];
    return manifest;
  });

export default withPortraitTablets;
