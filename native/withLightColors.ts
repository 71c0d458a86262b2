import { type ConfigPlugin, withAndroidStyles, withMainApplication } from 'expo/config-plugins';

const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('There is no AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:forceDarkAllowed', 'tools:targetApi': '29' }, _: 'false' });
    return styles;
  });

const START = 'super.onCreate()';
const DELEGATE = 'androidx.appcompat.app.AppCompatDelegate';

/**
 * The app has light colours only. A phone's dark mode would turn them round, or write white on white: in texts, and with
 * the keys below the app.
 */
const withLightColors: ConfigPlugin = (config) =>
  withMainApplication(withLightTheme(config), (application) => {
    const { contents } = application.modResults;
    if (!contents.includes(START)) throw new Error('MainApplication has no start');
    const ask = `${DELEGATE}.setDefaultNightMode(${DELEGATE}.MODE_NIGHT_NO)`;
    application.modResults.contents = contents.replace(START, `${START}\n    ${ask}`);
    return application;
  });

export default withLightColors;
