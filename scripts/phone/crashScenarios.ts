import { createCampaignPage } from './createCampaignPage';
import { Phone } from './Phone';

const MEMBER = '13800000001';
const MINUTE = 60_000;

const CRASHING_TEXT = '致命';
const FIXED_TEXT = '修好';
const CRASHED = 'nothing, because it has crashed';

/**
 * The operators have published a home page that crashes the app. Because the app caches it, it would crash at every
 * start. It may crash at most twice, and must show the page again once that has been fixed.
 */
async function checkCrashingHomePage(script: string): Promise<string[]> {
  const problems: string[] = [];
  let phone = await Phone.start(script, MEMBER);
  const home = phone.backendState.cmsPages.find(({ path }) => path === '/homeIndex');
  const expect = (text: string) => {
    const shown = phone.hasCrashed ? CRASHED : phone.screen.text();
    if (!shown.includes(text)) problems.push(`Expected "${text}", but the app shows: ${shown}`);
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
  return problems;
}

/**
 * A campaign page crashes the app, and the user opens it right after the start. The home page must still be shown,
 * because it isn't the cause.
 */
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
  const text = phone.hasCrashed ? CRASHED : phone.screen.text();
  await phone.end();
  return [
    ...(shown.includes('新品首发') ? [] : [`Expected the home page, but the app shows: ${shown}`]),
    ...(text.includes('载入出错') ? [] : [`Expected an error message, but the campaign page shows: ${text}`]),
  ];
}

/** Pages in the CMS that crash the app. */
export const crashScenarios = {
  'a home page that crashes the app': checkCrashingHomePage,
  'a campaign page that crashes the app': checkCrashingCampaign,
};
