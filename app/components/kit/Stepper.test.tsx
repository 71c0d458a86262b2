import { fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '../overlay/Toast';
import { Stepper } from './Stepper';

it.each([
  ['3', [3]],
  ['99', [5]],
  ['1.5', []],
  ['-3', []],
])('typing %p passes the values %p to onChange when the field loses the focus', async (typed, changes) => {
  const onChange = jest.fn();
  await render(<Stepper value={1} max={5} onChange={onChange} />);
  await fireEvent.changeText(screen.getByLabelText('数量'), typed);
  expect(onChange).not.toHaveBeenCalled();
  await fireEvent(screen.getByLabelText('数量'), 'blur');
  expect(onChange.mock.calls.flat()).toEqual(changes);
});

it('replaces a typed number above the limit with the limit, and shows a message', async () => {
  const info = jest.spyOn(Toast, 'info').mockImplementation();
  await render(<Stepper shouldUpdateWhileTyping value={1} max={5} onChange={jest.fn()} />);
  await fireEvent.changeText(screen.getByLabelText('数量'), '50');
  screen.getByDisplayValue('5');
  expect(info).toHaveBeenCalledWith('最多可选5件');
});

it('the plus button adds to a number that has just been typed', async () => {
  const onChange = jest.fn();
  await render(<Stepper value={1} max={5} onChange={onChange} />);
  await fireEvent.changeText(screen.getByLabelText('数量'), '3');
  await fireEvent.press(screen.getByLabelText('增加'));
  expect(onChange.mock.calls).toEqual([[4]]);
});
