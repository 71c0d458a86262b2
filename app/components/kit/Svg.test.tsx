import { render, screen } from '@testing-library/react-native';
import { Path, Svg as Surface } from 'react-native-svg';
import { Svg, type SvgProps } from './Svg';
import { svgIcons } from './svgIcons.generated';

function fills(props: SvgProps) {
  render(<Svg {...props} />);
  return screen.UNSAFE_getAllByType(Path).map(({ props: { fill } }) => fill);
}

const [TINT, INK] = svgIcons.daifukuan.map(({ fill }) => fill);

test.each<[string, Omit<SvgProps, 'type'>, (string | undefined)[]]>([
  ['its own colours', {}, [TINT, INK]],
  ['one colour replaced', { replacedfill: INK, newfill: 'red' }, [TINT, 'red']],
  [
    'a colour written otherwise, left alone',
    { replacedfill: INK?.toLowerCase(), newfill: 'red' },
    [TINT, INK],
  ],
  ['one colour for all', { autoDetectFill: true, newfill: 'red' }, ['red', 'red']],
  ['an empty new colour', { autoDetectFill: true, newfill: '' }, [TINT, INK]],
])('draws %s', (_, props, expected) => {
  expect(fills({ type: 'daifukuan', ...props })).toEqual(expected);
});

test('keeps the place of a missing icon and tells which it was', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  render(<Svg type={'noSuchIcon' as 'icClose'} size="lg" />);
  expect(screen.UNSAFE_getByType(Surface).props).toMatchObject({ width: 36, height: 36 });
  expect(log).toHaveBeenCalledWith('svg type:noSuchIcon not exist');
});
