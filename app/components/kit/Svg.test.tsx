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
  ['its own colors by default', {}, [TINT, INK]],
  ['a new color instead of `replacedfill`', { replacedfill: INK, newfill: 'red' }, [TINT, 'red']],
  [
    'its own colors if `replacedfill` has another case',
    { replacedfill: INK?.toLowerCase(), newfill: 'red' },
    [TINT, INK],
  ],
  ['a single new color with `autoDetectFill`', { autoDetectFill: true, newfill: 'red' }, ['red', 'red']],
  ['its own colors if the new color is empty', { autoDetectFill: true, newfill: '' }, [TINT, INK]],
])('an icon has %s', (_, props, expected) => {
  expect(fills({ type: 'daifukuan', ...props })).toEqual(expected);
});

test('reserves the space of an unknown icon and logs its name', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  render(<Svg type={'noSuchIcon' as 'icClose'} size="lg" />);
  expect(screen.UNSAFE_getByType(Surface).props).toMatchObject({ width: 36, height: 36 });
  expect(log).toHaveBeenCalledWith('svg type:noSuchIcon not exist');
});
