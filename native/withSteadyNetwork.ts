import { copyFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { CodeGenerator, type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

const CLIENT = 'SteadyClient.kt';
const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';

/** React Native's own client kept answers, and logins stood in them. */
const DROP_OLD_CACHE = '    cacheDir.resolve("http-cache").deleteRecursively()';

/** All that the script asks for goes through the client of `SteadyClient.kt`. */
const withSteadyNetwork: ConfigPlugin = (config) =>
  withMainApplication(config, (application) => {
    const { modRequest, modResults } = application;
    copyFileSync(join(modRequest.projectRoot, 'native', CLIENT), join(dirname(modResults.path), CLIENT));
    modResults.contents = CodeGenerator.mergeContents({
      src: modResults.contents,
      newSrc: `${DROP_OLD_CACHE}\n    ${PROVIDER}.setOkHttpClientFactory(SteadyClient)`,
      tag: 'steady-network',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
    }).contents;
    return application;
  });

export default withSteadyNetwork;
