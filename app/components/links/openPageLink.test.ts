import type { Navigation } from 'app/core/navigation/navigation';
import { jumpToLink } from './jumpToLink';
import { openPageLink } from './openPageLink';
import { openUrl } from './openUrl';

jest.mock('./openUrl', () => ({ openUrl: jest.fn() }));
jest.mock('./jumpToLink', () => ({ jumpToLink: jest.fn() }));

const navigation = {} as Navigation;
beforeEach(() => jest.clearAllMocks());

test.each([
  'https://m.yaocen.example/Cart',
  'HTTP://elsewhere.example',
  '//elsewhere.example',
  '/Cart?a=b:c',
  'Cart',
])('`openPageLink` opens %s with `jumpToLink`', async (href) => {
  await openPageLink(href, navigation);
  expect(jumpToLink).toHaveBeenCalledWith(href, navigation);
});

test('`openPageLink` calls a phone number', async () => {
  await openPageLink(' tel:4006999999', navigation);
  expect(openUrl).toHaveBeenCalledWith('tel:4006999999');
});

test.each([
  'javascript:alert(1)',
  'intent://scan/#Intent;end',
  'file:///data/app',
  'yaocen://Cart',
  { href: '/Cart' },
  null,
])('`openPageLink` ignores %j', async (href) => {
  await openPageLink(href, navigation);
  expect(openUrl).not.toHaveBeenCalled();
  expect(jest.mocked(jumpToLink).mock.calls.flat()).not.toContain(href);
});
