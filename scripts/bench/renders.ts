import type { RouteName } from 'app/pages/index';
import { buildForPhone } from '../build';
import { Phone } from '../phone/Phone';
import type { Benchmark } from './Bench';

const SHOPPER = '13800000001';
const ITEM = 10102;
const TABS: RouteName[] = ['Cart', 'Me', 'Home'];

export const renders: Benchmark = {
  name: 'Components drawn for a change of screen, the same on every machine',
  target: 'no more than 300 to come back to a screen, beyond what its new answers change',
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
      found.push(`an item over it ${phone.renderCounter.take()}`);
      await phone.back();
      found.push(`and back ${phone.renderCounter.take()}`);
    }
    return found.join(', ');
  },
};
