import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test.each([
  ['物流单号', 'JD2026158', 'GET /api/quorvel/expressBySN', '已签收，感谢使用'],
  ['订单号', 'SN20260001', 'GET /api/quorvel/expressByOrder', '顺丰物流：SF2026158'],
])(
  'the result of a search by %s stays visible if the next screen fails to refresh it',
  async (name, number, call, found) => {
    const { open, press, backend } = await openTestApp();
    const respond = backend.holdResponse(call, { times: 1 });
    await open('ShipmentQuery');
    await press(`${name}查询`);
    fireEvent.changeText(screen.getByPlaceholderText(`请输入${name}`), number);
    fireEvent.press(screen.getByText('查询'));
    await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(1));
    backend.addFault(`${call} 500`);
    respond();
    await waitFor(() => expect(backend.requestsTo(call).at(1)?.status).toBe(500));
    expect(await screen.findByText(found)).toBeOnTheScreen();
  },
);
