import { spawnSync } from 'node:child_process';
import { OKHTTP_VERSION } from '../native/withReliableNetwork';
import { findOnPath, installPackages } from './browser/commands';
import { readArguments } from './commandLine';

const PACKAGES = ['openjdk-17-jdk-headless', 'maven'];
const lacksTools = () => !findOnPath('java') || !findOnPath('mvn');

/** Compiles and tests the Android app's HTTP client, without the Android SDK. */
function testNative() {
  readArguments(
    "npm run native     compiles and tests the Android app's HTTP client; needs Java 17 and Maven",
  );
  if (lacksTools()) installPackages(...PACKAGES);
  if (lacksTools())
    throw new Error(`This needs Java 17 and Maven. On Debian: apt-get install ${PACKAGES.join(' ')}`);
  const command = ['-q', '-ntp', '-f', 'native', 'test', `-Dokhttp.version=${OKHTTP_VERSION}`];
  const { status } = spawnSync('mvn', command, { stdio: 'inherit' });
  if (status === 0) console.log('All native tests passed.');
  else process.exitCode = 1;
}

testNative();
