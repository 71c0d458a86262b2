import { screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';
import { CASES } from 'backend/records/cases';
import { goodsById } from 'backend/records/catalogue';

const times = Array.from({ length: 24 }, (_, hour) => hour);

test('an item is advertised by the text of its HTML', async () => {
  const { mall, open } = await openTestApp();
  goodsById(mall.state.catalogue, CASES.flashSale).item.advertise = '<p>看得见的<b>酥脆</b>&nbsp;</p>';
  await open('SecKilling', { times });
  await screen.findByText('看得见的酥脆');
});

test('a sale that ended while the phone slept is promised no longer, though no other follows', async () => {
  const { open, passTime } = await openTestApp();
  await open('SecKilling', { times });
  await screen.findByText('距结束');
  passTime(48 * 3_600_000);
  phoneTells.appState('active');
  await screen.findByText('暂无秒杀');
});
