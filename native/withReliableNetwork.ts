import { copyFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import {
  CodeGenerator,
  type ConfigPlugin,
  withAppBuildGradle,
  withMainApplication,
} from 'expo/config-plugins';

const CLIENT = 'ReliableHttpClient.kt';
const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';

/** The version that `npm run native` tests. Otherwise Gradle would take the newest one that a package depends on. */
export const OKHTTP_VERSION = '4.12.0';

/**
 * Deletes the cache of React Native's default client, which earlier versions of the app used. It may still contain
 * responses with credentials.
 */
const DROP_OLD_CACHE = '    cacheDir.resolve("http-cache").deleteRecursively()';

const withOkHttp: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    const bom = `com.squareup.okhttp3:okhttp-bom:${OKHTTP_VERSION}`;
    gradle.modResults.contents += `\ndependencies {\n    implementation enforcedPlatform('${bom}')\n}\n`;
    return gradle;
  });

/** Sends all requests from JavaScript through the client in `ReliableHttpClient.kt`. */
const withReliableNetwork: ConfigPlugin = (config) =>
  withMainApplication(withOkHttp(config), (application) => {
    const { modRequest, modResults } = application;
    copyFileSync(join(modRequest.projectRoot, 'native', CLIENT), join(dirname(modResults.path), CLIENT));
    modResults.contents = CodeGenerator.mergeContents({
      src: modResults.contents,
      newSrc: `${DROP_OLD_CACHE}\n    ${PROVIDER}.setOkHttpClientFactory(ReliableHttpClient)`,
      tag: 'steady-network',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '//',
    }).contents;
    return application;
  });

export default withReliableNetwork;
