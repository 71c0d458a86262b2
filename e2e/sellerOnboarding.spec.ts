import type { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';
import { logInByCode } from './logInByCode';
import { simulateEvent } from './simulateEvent';

const OWNER = '13800000006';
const SHOP = { shopId: 58 };
const PHOTO = 'app/images/user/sfz_z.png';

async function upload(app: AppPage, tile: string) {
  const album = app.page.waitForEvent('filechooser');
  await app.tap(tile);
  await (await album).setFiles(PHOTO);
  await app.waitForText('图片上传成功');
  await app.settled();
}

/** Enters the data of a shop whose owner is paid to a personal bank account. */
async function fillInShopData(app: AppPage) {
  await app.tap('私人账户');
  await app.type('请输入持卡人姓名', '孙雅静');
  await app.type('请输入持卡人银行储蓄卡卡号', '6222020000000058');
  await app.tap('开户银行');
  await app.type('请输入开户银行', '青岛');
  await app.tap('青岛银行');
  await app.type('请准确输入开户支行名称', '崂山支行');
  await app.tap('银行所在地');
  await app.tap('山东省');
  await app.tap('青岛市');
  await app.type('请输入持卡人银行预留手机号', OWNER);
  await app.type('请输入身份证号', '370202199005200026');
  await upload(app, '上传身份证人像面');
  await upload(app, '上传身份证国徽面');
  await app.type('请输入营业执照中的名称', '雅静电器');
  await app.type('请输入统一社会信用代码', '91370212MA3C5H8P2X');
  await upload(app, '添加照片');
  await upload(app, '添加照片');
}

test('the owner of a new shop completes the onboarding', async ({ app, backend }) => {
  const logIn = async () => {
    await app.tap('我');
    await app.tap('登录/注册');
    await logInByCode(app, OWNER);
  };
  const submit = async () => {
    await app.tap('确认提交');
    await app.tap('确定');
    await app.waitForText('提交成功, 退出中...');
  };
  await logIn();
  await app.tap('我已阅读同意协议');
  await app.back();
  await app.tap('离开');
  await app.waitForText('退出中...');

  await logIn();
  await fillInShopData(app);
  await submit();
  await simulateEvent(backend, 'reviewSeller', { ...SHOP, reason: '营业执照不清晰' });

  await logIn();
  await app.waitForText('拒绝原因：营业执照不清晰');
  await submit();
  await simulateEvent(backend, 'reviewSeller', SHOP);

  await logIn();
  await app.tap('企业认证');
  await app.tap('确定');
  await app.type('请输入验证码', '123456');
  await app.tap('确认');
  await app.waitForText('开户成功！');
  await app.tap('确定');
  await app.waitForText('店铺信息管理');
  expect(await app.routes()).toEqual(['Me']);
});
