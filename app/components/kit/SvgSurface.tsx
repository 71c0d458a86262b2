export { Path, Svg as SvgSurface } from 'react-native-svg';
