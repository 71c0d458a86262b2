import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Iconfont, type IconfontProps } from './Iconfont';

function renderIcon(props: IconfontProps) {
  render(<Iconfont {...props} />);
  const { children, style } = screen.UNSAFE_root.findByProps({ 'aria-hidden': true }).props;
  return { glyph: children, ...StyleSheet.flatten(style) };
}

test.each<[string, Omit<IconfontProps, 'type'>, number]>([
  ['the name of a size', { size: 'lg' }, 36],
  ['a number', { size: 30 }, 30],
  ['the default size', {}, 22],
  ['the last font size of the styles', { style: [{ fontSize: 12 }, { fontSize: 16 }] }, 16],
])('an icon takes its size from %s', (_, props, size) => {
  expect(renderIcon({ type: 'ic-close', ...props })).toMatchObject({
    fontSize: size,
    minWidth: size,
    minHeight: size,
  });
});

test('reserves the space of an unknown icon', () => {
  expect(renderIcon({ type: 'no-such-icon' as 'ic-close', size: 18 })).toMatchObject({
    glyph: '',
    minWidth: 18,
  });
});

test('existing icons keep their code points in a new version of the font', () => {
  expect(renderIcon({ type: 'ic-flashsale' }).glyph).toBe('\ue7ab');
  expect(renderIcon({ type: 'zanting1' }).glyph).toBe('\ue7b6');
});
