import { render } from '@testing-library/react-native';
import { Sight } from './Sight';
import { useReturn } from './useReturn';

const draw = jest.fn();
const onReturn = jest.fn();

function Screen() {
  draw();
  useReturn(onReturn);
  return null;
}

test('a screen learns that it is seen again, and is not drawn again for it', () => {
  const screen = <Screen />;
  const { rerender } = render(<Sight isCovered={false}>{screen}</Sight>);
  rerender(<Sight isCovered>{screen}</Sight>);
  expect(onReturn).not.toHaveBeenCalled();
  rerender(<Sight isCovered={false}>{screen}</Sight>);
  expect(onReturn).toHaveBeenCalledTimes(1);
  expect(draw).toHaveBeenCalledTimes(1);
});
