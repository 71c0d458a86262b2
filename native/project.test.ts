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
/** The packages that the build includes, as reported by Expo's autolinking. */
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

test("the build includes the app's own native module", () => {
  const own = linked.modules.find(({ packageName }) => packageName === 'phone');
  const [{ sourceDir, modules: classes }] = own?.projects ?? [];
  const [{ classifier }] = classes;
  expect(existsSync(join(sourceDir, 'src/main/java', `${classifier.replaceAll('.', '/')}.kt`))).toBe(true);
});

test.each(readdirSync('patches'))('%s is applied to node_modules, and compiled into the app', (patch) => {
  execFileSync('git', ['apply', '--reverse', '--check', join('patches', patch)]);
  const [name] = patch.split('+');
  const isCompiled = existsSync(join('node_modules', name, 'local-maven-repo'));
  expect(linked.configuration.buildFromSource.includes(name)).toBe(isCompiled);
});

const phoneModule = readFileSync(
  'native/phone/android/src/main/java/com/yaocen/mall/phone/PhoneModule.kt',
  'utf8',
);

test('PhoneModule.kt recognizes the names that react-native-webview gives to photos and videos', () => {
  const webView = `node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java`;
  const names = readFileSync(webView, 'utf8').matchAll(/prefix = "(.+)";\s+suffix = "(.+)";/g);
  const patterns = [...names].map(([, prefix, suffix]) => `${prefix}.*\\\\${suffix}`);
  expect(phoneModule).toContain(`Regex("${patterns.join('|')}")`);
});

test('PhoneModule.kt creates the same database as AsyncStorage, which could read no other', () => {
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

test('the app requests only the permissions that it needs, even if packages ask for more', () => {
  const own = [...fileOf('app/src/main/AndroidManifest.xml').matchAll(PERMISSION)];
  const blocked = own.filter(([tag]) => tag.includes('tools:node="remove"')).map(([, name]) => name);
  const ofPackages = Object.keys(dependencies)
    .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
    .flatMap((manifest) => [...readFileSync(manifest, 'utf8').matchAll(PERMISSION)]);
  const requested = new Set([...own, ...ofPackages].map(([, name]) => name));
  expect([...requested].filter((name) => !blocked.includes(name)).sort()).toEqual([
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

test('the generated project contains the release settings, and everything that they depend on', () => {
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

test('all requests from JavaScript use the client that never sends a write twice', () => {
  const source = (name: string) => fileOf(`app/src/main/java/com/yaocen/mall/${name}.kt`);
  expect(source('MainApplication')).toMatch(
    /setOkHttpClientFactory\(ReliableHttpClient\)[\s\S]*loadReactNative\(this\)/,
  );
  const [writeHeader] = Object.keys(deviceHeaders(true)).filter((name) => !(name in deviceHeaders(false)));
  expect(source('ReliableHttpClient')).toContain(`"${writeHeader}"`);
  expect(source('ReliableHttpClient')).toContain(`"${NOT_SENT_PREFIX}`);
  expect(fileOf('app/build.gradle')).toContain(`okhttp-bom:${OKHTTP_VERSION}`);
  // Expo's `fetch` has a client of its own. It must be created in the same way as React Native's.
  const fetching = 'node_modules/expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt';
  expect(readFileSync(fetching, 'utf8')).toContain('OkHttpClientProvider.createClient(');
});
