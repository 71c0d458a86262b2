import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/** The app has light colours only: a phone's dark mode would write white on white, or turn the colours round itself. */
const withLightColours: ConfigPlugin = (config) =>
  withAndroidStyles(config, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('There is no AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:forceDarkAllowed', 'tools:targetApi': '29' }, _: 'false' });
    return styles;
  });

export default withLightColours;
