import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** Makes the generated activity show the app's root component, which is registered under another name than "main". */
const withRootProjectName: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    activity.modResults.contents = contents.replace('"main"', '"trovMobile"');
    if (activity.modResults.contents === contents)
      throw new Error('The generated MainActivity has no root component "main"');
    return activity;
  });

export default withRootProjectName;
