import { reachableOn } from '../monkey/reached';
import { Phone } from './Phone';

interface Journey {
  /** What holds. */
  name: string;
  as?: string;
  walk: (phone: Phone) => Promise<unknown>;
  /** What is read at its end. */
  leadsTo: string;
}

/** The things with this label that a finger can hit. */
const all = (phone: Phone, label: string) =>
  reachableOn(phone)
    .filter((one) => one.label.startsWith(label))
    .map(({ view }) => view);

const tap = (phone: Phone, label: string) => phone.tap(all(phone, label)[0]);

const SHOPPER = '13800000001';

/** The second line of the cart, the first that can be bought, becomes three pieces. */
async function typeQuantity(phone: Phone) {
  await phone.open('Cart');
  phone.type(all(phone, '数量')[1], '3');
  await phone.settled();
}

/** What people do on a phone that a browser does otherwise. */
const journeys: Journey[] = [
  {
    name: 'a typed quantity is ordered after the back key has hidden the keyboard',
    as: SHOPPER,
    async walk(phone) {
      await typeQuantity(phone);
      await phone.back();
      await tap(phone, '全选');
      await tap(phone, '去结算');
    },
    leadsTo: 'x3',
  },
  {
    name: 'the keyboard takes no tap from a line of the cart',
    as: SHOPPER,
    async walk(phone) {
      await typeQuantity(phone);
      await tap(phone, '曜岑 欧式顶吸油烟机');
    },
    leadsTo: '立即购买',
  },
  {
    name: 'a login that lacks something says what',
    async walk(phone) {
      await phone.open('LoginInner');
      await tap(phone, '登录');
    },
    leadsTo: '请输入',
  },
];

/** Walks them all, each on a phone of its own. */
export async function walkAll<Outcome>(
  script: string,
  report: (name: string, faults: string[]) => Outcome,
): Promise<Outcome[]> {
  const outcomes = [];
  for (const { name, as, walk, leadsTo } of journeys) {
    const phone = await Phone.start(script, as);
    await walk(phone);
    const [text, faults] = [phone.screen.text(), phone.takeFaults()];
    if (!text.includes(leadsTo)) faults.push(`It ends without "${leadsTo}": ${text}`);
    outcomes.push(report(name, faults));
    await phone.end();
  }
  return outcomes;
}
