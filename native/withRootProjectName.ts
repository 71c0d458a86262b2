import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** The generated activity asks for a root component named "main". */
const withRootProjectName: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    activity.modResults.contents = contents.replace('"main"', '"trovMobile"');
    if (activity.modResults.contents === contents) throw new Error('MainActivity names no root component');
    return activity;
  });

export default withRootProjectName;
