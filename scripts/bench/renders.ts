import type { RouteName } from 'app/pages/index';
import { buildForPhone } from '../build';
import { Phone } from '../phone/Phone';
import type { Benchmark } from './Bench';

const SHOPPER = '13800000001';
const ITEM = 10102;
const TABS: RouteName[] = ['Cart', 'Me', 'Home'];

export const renders: Benchmark = {
  name: 'Components rendered when the screen changes; independent of the machine',
  target: 'at most 300 when going back to a screen, without those for new data',
  async measure() {
    const phone = await Phone.start(await buildForPhone(), SHOPPER);
    const found = [`start ${phone.renderCounter.take()}`];
    for (const tab of TABS) {
      await phone.open(tab);
      phone.renderCounter.take();
    }
    for (const tab of TABS) {
      await phone.open(tab);
      found.push(`back to ${tab} ${phone.renderCounter.take()}`);
      await phone.open('Item', { itemId: ITEM });
      found.push(`opening an item ${phone.renderCounter.take()}`);
      await phone.back();
      found.push(`closing it ${phone.renderCounter.take()}`);
    }
    return found.join(', ');
  },
};
