import { screen } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { formatDate } from 'backend/domain/beijingTime';

const DAY_MS = 86_400_000;

it.each(['DataCenter', 'DataAnalysis'] as const)(
  '%s reloads the metrics when the user returns to the app on the next day',
  async (route) => {
    const { open, advanceTime, backend } = await openTestApp({ as: '13800000007' });
    const today = () => new RegExp(`更新时间.*${formatDate(backend.state.now())}`);
    await open(route);
    await screen.findByText(today());
    advanceTime(DAY_MS);
    simulateDevice.setAppState('active');
    await screen.findByText(today());
  },
);
