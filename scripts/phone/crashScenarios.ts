import { createCampaignPage } from './createCampaignPage';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const MINUTE = 60_000;

const CRASHING_TEXT = '致命';
const FIXED_TEXT = '修好';
const CRASHED = 'nothing, as it ends';

/** The app ends at the operators' home page, which the phone has kept: twice at most, and not once it is mended. */
async function checkCrashingHomePage(script: string): Promise<string[]> {
  const faults: string[] = [];
  let phone = await Phone.start(script, MEMBER);
  const home = phone.backendState.cmsPages.find(({ path }) => path === '/homeIndex');
  const expect = (text: string) => {
    const shown = phone.hasEnded ? CRASHED : phone.screen.text();
    if (!shown.includes(text)) faults.push(`The app shows ${shown}, and not ${text}`);
  };
  const start = async (page: string, text: string, fatal?: string) => {
    Object.assign(home ?? {}, { data: createCampaignPage(page).data });
    phone = await phone.restart(script, fatal);
    expect(text);
  };
  await start(CRASHING_TEXT, CRASHING_TEXT);
  await start(CRASHING_TEXT, CRASHED, CRASHING_TEXT);
  await start(CRASHING_TEXT, CRASHED, CRASHING_TEXT);
  await start(CRASHING_TEXT, '载入出错', CRASHING_TEXT);
  await start(FIXED_TEXT, FIXED_TEXT, CRASHING_TEXT);
  await start(FIXED_TEXT, FIXED_TEXT, CRASHING_TEXT);
  await phone.advanceTime(MINUTE);
  await start(CRASHING_TEXT, CRASHED, CRASHING_TEXT);
  await start(CRASHING_TEXT, CRASHED, CRASHING_TEXT);
  await start(CRASHING_TEXT, '载入出错');
  await phone.press('重新加载');
  expect(CRASHING_TEXT);
  await phone.end();
  return faults;
}

/** The same at a campaign that is opened as soon as the app has started: the home page isn't to blame. */
async function checkCrashingCampaign(script: string): Promise<string[]> {
  let phone = await Phone.start(script, MEMBER);
  phone.backendState.cmsPages.push(createCampaignPage('/special_activity_page/fatal'));
  const visit = async () => {
    phone = await phone.restart(script, '/fatal');
    const shown = phone.screen.text();
    await phone.open('DesignPage', { pageSrc: 'fatal' });
    await phone.advanceTime(MINUTE);
    return shown;
  };
  await visit();
  await visit();
  const shown = await visit();
  const text = phone.hasEnded ? CRASHED : phone.screen.text();
  await phone.end();
  return [
    ...(shown.includes('新品首发') ? [] : [`The home page is ${shown}`]),
    ...(text.includes('载入出错') ? [] : [`The campaign is ${text}`]),
  ];
}

/** What operators may lay out, and no phone can draw. */
export const crashScenarios = {
  'a home page that ends the app': checkCrashingHomePage,
  'a campaign that ends the app': checkCrashingCampaign,
};
