import { AppRegistry, View } from 'react-native';

/** Renders an empty view, to measure how long React Native for Web itself takes. */
AppRegistry.registerComponent('blank', () => () => <View accessibilityLabel="blank" />);
AppRegistry.runApplication('blank', { rootTag: document.getElementById('root') });
