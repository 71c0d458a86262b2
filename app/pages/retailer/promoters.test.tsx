import { screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test.each([
  ['RetailerAudit', '13800000017', ['通过', '完成'], 'PUT /api/quorvel/retailer/audit/approval'],
  ['RetailerList', '13800000014', ['解除', '确定'], 'POST /api/quorvel/retailer/relation/delete'],
] as const)(
  '%s removes %s from the list even if the response to the action is lost',
  async (route, promoter, taps, call) => {
    const { open, press, backend } = await openTestApp({ as: '13800000005' });
    await open(route);
    await screen.findByText(promoter);
    backend.addFault(`${call} lost`);
    for (const text of taps) await press(text);
    expect(screen.queryByText(/当前网络异常/)).toBeNull();
    await waitFor(() => expect(screen.queryByText(promoter)).toBeNull());
    expect(backend.requestsTo(call)).toHaveLength(1);
  },
);
