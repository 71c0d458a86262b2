import { designOf } from './designOf';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const MINUTE = 60_000;

const FATAL = '致命';
const MENDED = '修好';
const ENDS = 'nothing, as it ends';

/** The app ends at the operators' home page, which the phone has kept: twice at most, and not once it is mended. */
async function fatalPage(script: string): Promise<string[]> {
  const faults: string[] = [];
  let phone = await Phone.start(script, MEMBER);
  const home = phone.books.designs.find(({ path }) => path === '/homeIndex');
  const expect = (text: string) => {
    const shown = phone.hasEnded ? ENDS : phone.screen.text();
    if (!shown.includes(text)) faults.push(`The app shows ${shown}, and not ${text}`);
  };
  const start = async (page: string, text: string, fatal?: string) => {
    Object.assign(home ?? {}, { data: designOf(page).data });
    phone = await phone.startAgain(script, fatal);
    expect(text);
  };
  await start(FATAL, FATAL);
  await start(FATAL, ENDS, FATAL);
  await start(FATAL, ENDS, FATAL);
  await start(FATAL, '载入出错', FATAL);
  await start(MENDED, MENDED, FATAL);
  await start(MENDED, MENDED, FATAL);
  await phone.pass(MINUTE);
  await start(FATAL, ENDS, FATAL);
  await start(FATAL, ENDS, FATAL);
  await start(FATAL, '载入出错');
  await phone.press('重新加载');
  expect(FATAL);
  await phone.end();
  return faults;
}

/** The same at a campaign that is opened as soon as the app has started: the home page isn't to blame. */
async function fatalCampaign(script: string): Promise<string[]> {
  let phone = await Phone.start(script, MEMBER);
  phone.books.designs.push(designOf('/special_activity_page/fatal'));
  const visit = async () => {
    phone = await phone.startAgain(script, '/fatal');
    const shown = phone.screen.text();
    await phone.open('DesignPage', { pageSrc: 'fatal' });
    await phone.pass(MINUTE);
    return shown;
  };
  await visit();
  await visit();
  const shown = await visit();
  const text = phone.hasEnded ? ENDS : phone.screen.text();
  await phone.end();
  return [
    ...(shown.includes('新品首发') ? [] : [`The home page is ${shown}`]),
    ...(text.includes('载入出错') ? [] : [`The campaign is ${text}`]),
  ];
}

/** What operators may lay out, and no phone can draw. */
export const fatalPages = {
  'a home page that ends the app': fatalPage,
  'a campaign that ends the app': fatalCampaign,
};
