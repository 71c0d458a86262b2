import './core/polyfills';
import '@expo/metro-runtime';
// Enables `import()`.
import 'expo';
import { needsPhoneFrame, showPhoneFrame } from './phoneFrame';
import { renderApp } from './renderApp';

if (needsPhoneFrame()) showPhoneFrame();
// Render only after this module has run. react-native-web tries a CSS rule that some browsers don't support, and an
// error while the module runs makes the browser parse the whole bundle again to find the error's line.
else queueMicrotask(() => renderApp());
