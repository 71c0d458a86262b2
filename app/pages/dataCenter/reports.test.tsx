import { screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';
import { dayText } from 'backend/records/wallClock';

const DAY = 86_400_000;

it.each(['DataCenter', 'DataAnalysis'] as const)(
  '%s calls no figures of yesterday those of today',
  async (route) => {
    const { open, passTime, mall } = await openTestApp({ as: '13800000007' });
    const today = () => new RegExp(`更新时间.*${dayText(mall.state.now())}`);
    await open(route);
    await screen.findByText(today());
    passTime(DAY);
    phoneTells.appState('active');
    await screen.findByText(today());
  },
);
