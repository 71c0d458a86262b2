import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { CommissionSwitch } from './CommissionSwitch';

test('the switch is disabled while its value is unknown, because the server can only toggle it', async () => {
  const { backend } = await openTestApp({ as: '13800000005', show: <CommissionSwitch shopId={57} /> });
  const waitForState = (state: object) =>
    waitFor(() => expect(screen.getByRole('switch').props.accessibilityState).toMatchObject(state));
  await waitForState({ checked: true, disabled: false });
  backend.addFault('GET /api/quorvel/o2o/shops/getShowCommission 500');
  fireEvent.press(screen.getByRole('switch'));
  await waitForState({ disabled: true });
});
