import { exampleParams } from '../exampleParams';
import { Phone } from './Phone';

const SHOPPER = '13800000001';
const ITEM = 10102;
/** By then the app loads what can wait. */
const LATER_MS = 61_000;

async function fillCart(phone: Phone) {
  await phone.open('Item', { itemId: ITEM });
  await phone.press('加入购物车');
  await phone.press('确定');
}

const pageOf = (path: string, bytes: number) => {
  const content = { data: { title: path, url: {} }, note: '-'.repeat(bytes) };
  return {
    id: 0,
    path,
    name: path,
    data: JSON.stringify([{ key: '1', component: 'text', type: 'component', content }]),
  };
};

/** What phones go through while somebody buys. Each answers whether the app held out. */
export const hardCases: Record<string, (script: string) => Promise<boolean>> = {
  async 'an update loads while somebody buys'(script) {
    const phone = await Phone.start(script, SHOPPER);
    const { store } = phone.app;
    const update = { version: '99.0', desc: '', apk: 'img.yaocen.example/app.apk', last: '' };
    phone.books.configuration['app.version.setting'] = JSON.stringify(update);
    await store.dispatch({ type: 'system/appConfig' });
    await phone.pass(LATER_MS);
    const carts = () => JSON.stringify([...phone.books.carts]);
    const before = carts();
    await fillCart(phone);
    return carts() !== before;
  },

  async 'many pages were seen before a guest fills the cart'(script) {
    const phone = await Phone.start(script);
    // The smaller ones fill the gaps that the larger ones leave.
    for (let bytes = 2 ** 22; bytes > 1; bytes /= 2) {
      phone.books.designs.push(pageOf(`/special_activity_page/${bytes}`, bytes));
      await phone.open('DesignPage', { pageSrc: String(bytes) });
    }
    await fillCart(phone);
    return !!phone.kept('offlineCart')?.includes(String(ITEM));
  },

  async 'Android ends the window of a cashier'(script) {
    const phone = await Phone.start(script, SHOPPER);
    await phone.open('Cashier', exampleParams.Cashier);
    phone.takeFaults();
    await phone.returnLate();
    return phone.takeFaults().length === 0;
  },

  async 'the phone is full when the app starts'(script) {
    const phone = await Phone.start(script, SHOPPER, { isFull: true });
    return phone.screen.text() !== '' && phone.takeFaults().length === 0;
  },
};
