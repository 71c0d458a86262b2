import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { deviceHeaders } from 'app/core/device/requestHeaders';
import { NOT_SENT_PREFIX } from 'app/core/http/httpClient';
import { dependencies } from '../package.json';
import { OKHTTP_VERSION } from './withReliableNetwork';

const project = mkdtempSync(join(tmpdir(), 'project-'));
const fileOf = (path: string) => readFileSync(join(project, 'android', path), 'utf8');
/** What the build puts into the package, as Expo tells it. */
let linked: {
  configuration: { buildFromSource: string[] };
  modules: {
    packageName: string;
    projects: { sourceDir: string; modules: { classifier: string }[] }[];
  }[];
};

beforeAll(() => {
  for (const source of ['app.config.ts', 'package.json', 'tsconfig.json', 'native', 'app/images'])
    cpSync(source, join(project, source), { recursive: true });
  symlinkSync(join(process.cwd(), 'node_modules'), join(project, 'node_modules'));
  execFileSync('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install'], {
    cwd: project,
    env: { ...process.env, NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  const linking = ['expo-modules-autolinking', 'resolve', '--platform', 'android', '--json'];
  linked = JSON.parse(execFileSync('npx', linking, { cwd: project, encoding: 'utf8' }));
});
afterAll(() => rmSync(project, { recursive: true }));

test("the app's own native code is part of it", () => {
  const own = linked.modules.find(({ packageName }) => packageName === 'phone');
  const [{ sourceDir, modules: classes }] = own?.projects ?? [];
  const [{ classifier }] = classes;
  expect(existsSync(join(sourceDir, 'src/main/java', `${classifier.replaceAll('.', '/')}.kt`))).toBe(true);
});

test.each(readdirSync('patches'))('%s is applied, and built into the app', (patch) => {
  execFileSync('git', ['apply', '--reverse', '--check', join('patches', patch)]);
  const [name] = patch.split('+');
  const isCompiled = existsSync(join('node_modules', name, 'local-maven-repo'));
  expect(linked.configuration.buildFromSource.includes(name)).toBe(isCompiled);
});

const phoneModule = readFileSync(
  'native/phone/android/src/main/java/com/yaocen/mall/phone/PhoneModule.kt',
  'utf8',
);

test('photos left by web views are recognized by the names that react-native-webview gives them', () => {
  const webView = `node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java`;
  const names = readFileSync(webView, 'utf8').matchAll(/prefix = "(.+)";\s+suffix = "(.+)";/g);
  const patterns = [...names].map(([, prefix, suffix]) => `${prefix}.*\\\\${suffix}`);
  expect(phoneModule).toContain(`Regex("${patterns.join('|')}")`);
});

test("the simple storage is made as AsyncStorage makes it, which couldn't read another", () => {
  const supplier = `node_modules/@react-native-async-storage/async-storage/android/src/main/java/com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java`;
  const java = readFileSync(supplier, 'utf8');
  const names = Object.fromEntries(
    [...java.matchAll(/(\w+) = "?(\w+)"?;/g)].map(([, name, text]) => [name, text]),
  );
  const [, table] = java.match(/VERSION_TABLE_CREATE =([^;]+);/) ?? [];
  const parts = table.split('+').map((part) => names[part.trim()] ?? part.match(/"(.*)"/)?.[1]);
  expect(phoneModule).toContain(`execSQL("${parts.join('')}")`);
  expect(phoneModule).toContain(`"${names.DATABASE_NAME}", null, ${names.DATABASE_VERSION})`);
});

const PERMISSION = /<uses-permission[^>]*"android\.permission\.(\w+)"[^>]*>/g;

test('the app asks for what it needs, whatever its packages would like', () => {
  const own = [...fileOf('app/src/main/AndroidManifest.xml').matchAll(PERMISSION)];
  const refused = own.filter(([tag]) => tag.includes('tools:node="remove"')).map(([, name]) => name);
  const ofPackages = Object.keys(dependencies)
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
    .flatMap((manifest) => [...readFileSync(manifest, 'utf8').matchAll(PERMISSION)]);
  const asked = new Set([...own, ...ofPackages].map(([, name]) => name));
  expect([...asked].filter((name) => !refused.includes(name)).sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'CAMERA',
    'INTERNET',
    'READ_EXTERNAL_STORAGE',
    'REQUEST_INSTALL_PACKAGES',
    'WRITE_EXTERNAL_STORAGE',
  ]);
});

test('a release follows its rules, and these find in the project what they rest on', () => {
  const build = fileOf('app/build.gradle');
  const [, rules] = build.match(/^apply from: '(.+)'$/m) ?? [];
  expect(readFileSync(join(project, 'android/app', rules), 'utf8')).toContain('signingConfigs.release');
  expect(build).toMatch(/signingConfigs {\s+debug {/);
  expect(fileOf('app/src/main/AndroidManifest.xml')).not.toContain('usesCleartextTraffic');
  expect(fileOf('app/src/debug/AndroidManifest.xml')).toContain('usesCleartextTraffic="true"');
  expect(fileOf('app/src/main/AndroidManifest.xml')).toMatch(
    /ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/,
  );
  expect(fileOf('gradle.properties')).toMatch(/^reactNativeArchitectures=armeabi-v7a,arm64-v8a$/m);
});

test('all that the script asks for goes through the client that sends a write once', () => {
  const source = (name: string) => fileOf(`app/src/main/java/com/yaocen/mall/${name}.kt`);
  expect(source('MainApplication')).toMatch(
    /setOkHttpClientFactory\(SteadyClient\)[\s\S]*loadReactNative\(this\)/,
  );
  const [mark] = Object.keys(deviceHeaders(true)).filter((name) => !(name in deviceHeaders(false)));
  expect(source('SteadyClient')).toContain(`"${mark}"`);
  expect(source('SteadyClient')).toContain(`"${NOT_SENT_PREFIX}`);
  expect(fileOf('app/build.gradle')).toContain(`okhttp-bom:${OKHTTP_VERSION}`);
  // Else the script would have another client.
  const fetching = 'node_modules/expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt';
  expect(readFileSync(fetching, 'utf8')).toContain('OkHttpClientProvider.createClient(');
});
