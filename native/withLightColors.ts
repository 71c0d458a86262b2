import { type ConfigPlugin, withAndroidStyles, withMainApplication } from 'expo/config-plugins';

const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The generated styles.xml has no AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:forceDarkAllowed', 'tools:targetApi': '29' }, _: 'false' });
    return styles;
  });

const START = 'super.onCreate()';
const DELEGATE = 'androidx.appcompat.app.AppCompatDelegate';

/**
 * Disables Android's dark mode, because the app only has light colors. Dark mode would invert them, or show white text
 * on white, even in the navigation bar.
 */
const withLightColors: ConfigPlugin = (config) =>
  withMainApplication(withLightTheme(config), (application) => {
    const { contents } = application.modResults;
    if (!contents.includes(START)) throw new Error(`The generated MainApplication has no ${START}`);
    const disableNightMode = `${DELEGATE}.setDefaultNightMode(${DELEGATE}.MODE_NIGHT_NO)`;
    application.modResults.contents = contents.replace(START, `${START}\n    ${disableNightMode}`);
    return application;
  });

export default withLightColors;
