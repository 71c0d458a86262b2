import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { CommissionSwitch } from './CommissionSwitch';

test('a switch whose stand nobody knows takes no tap: the mall would turn it the wrong way', async () => {
  const { backend } = await openTestApp({ as: '13800000005', show: <CommissionSwitch shopId={57} /> });
  const stands = (state: object) =>
    waitFor(() => expect(screen.getByRole('switch').props.accessibilityState).toMatchObject(state));
  await stands({ checked: true, disabled: false });
  backend.addFault('GET /api/quorvel/o2o/shops/getShowCommission 500');
  fireEvent.press(screen.getByRole('switch'));
  await stands({ disabled: true });
});
