import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Iconfont, type IconfontProps } from './Iconfont';

function looks(props: IconfontProps) {
  render(<Iconfont {...props} />);
  const { children, style } = screen.UNSAFE_root.findByProps({ 'aria-hidden': true }).props;
  return { glyph: children, ...StyleSheet.flatten(style) };
}

test.each<[string, Omit<IconfontProps, 'type'>, number]>([
  ['a named size', { size: 'lg' }, 36],
  ['a number', { size: 30 }, 30],
  ['neither', {}, 22],
  ['the last font size of the styles', { style: [{ fontSize: 12 }, { fontSize: 16 }] }, 16],
])('takes its size from %s', (_, props, size) => {
  expect(looks({ type: 'ic-close', ...props })).toMatchObject({
    fontSize: size,
    minWidth: size,
    minHeight: size,
  });
});

test('keeps the place of a name that only the server knows', () => {
  expect(looks({ type: 'no-such-icon' as 'ic-close', size: 18 })).toMatchObject({ glyph: '', minWidth: 18 });
});

test('keeps the code points that the font has always had', () => {
  expect(looks({ type: 'ic-flashsale' }).glyph).toBe('\ue7ab');
  expect(looks({ type: 'zanting1' }).glyph).toBe('\ue7b6');
});
