import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** Replaces the name of the root component in the generated activity, which expects "main". */
const withRootProjectName: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    activity.modResults.contents = contents.replace('"main"', '"trovMobile"');
    if (activity.modResults.contents === contents)
      throw new Error('The generated MainActivity has no root component "main"');
    return activity;
  });

export default withRootProjectName;
