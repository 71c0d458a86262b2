import { fireEvent, screen } from '@testing-library/react-native';
import { openUrl } from 'app/components/links/openUrl';
import { openTestApp } from 'app/testing/testApp';

jest.mock('app/components/links/openUrl');

test('a guest can look up the invoices of an order, and open only http(s) links', async () => {
  const { open, press, backend } = await openTestApp();
  const type = (placeholder: string, text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
  await open('InvoiceQuery');
  type('请输入订单号', '800154');
  type('请输入图形验证码', 'wrong');
  await press('查询发票');
  await screen.findByText('验证码错误');

  const [good, bad] = ['https://img.yaocen.example/1.pdf', 'javascript:alert(1)'];
  const invoices = [
    { invoiceCode: '1', url: bad },
    { invoiceCode: '2', url: good },
  ];
  backend.addFault(`GET /api/quorvel/invoice/V2 ${JSON.stringify({ invoices, errMsg: '部分发票未开' })}`);
  await press('查询发票');
  await screen.findByText('发票信息 2');
  for (const button of screen.getAllByText('查看发票信息')) fireEvent.press(button);
  expect(jest.mocked(openUrl).mock.calls).toEqual([[good]]);
});
