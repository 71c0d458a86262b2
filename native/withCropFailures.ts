import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

/** What the cropper answers for a picture that it can't read. The picker takes it for a picture, and ends the app. */
const UNREADABLE = 204;

const OVERRIDE = `  override fun onActivityResult(requestCode: Int, resultCode: Int, data: android.content.Intent?) =
    super.onActivityResult(requestCode, if (resultCode == ${UNREADABLE}) RESULT_CANCELED else resultCode, data)
`;

/** Such a picture counts as none. */
const withCropFailures: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    activity.modResults.contents = CodeGenerator.mergeContents({
      src: activity.modResults.contents,
      newSrc: OVERRIDE,
      tag: 'crop-failures',
      anchor: /class MainActivity/,
      offset: 1,
      comment: '//',
    }).contents;
    return activity;
  });

export default withCropFailures;
