import './core/polyfills';
import '@expo/metro-runtime';
// Enables `import()`.
import 'expo';
import { needsPhoneFrame, showPhoneFrame } from './phoneFrame';
import { renderApp } from './renderApp';

if (needsPhoneFrame()) showPhoneFrame();
// The platform tries a style that not every browser knows. An error while this file still runs makes the browser read
// the whole script once more, to find the error's line: so nothing of the app runs before that.
else queueMicrotask(() => renderApp());
