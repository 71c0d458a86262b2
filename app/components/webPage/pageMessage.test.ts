import { readPageMessage } from './pageMessage';

test.each([
  ['{"type":"BRANTOKE_WEB_VIEW_DATA/onLinkClick","data":"/Cart"}', { name: 'onLinkClick', data: '/Cart' }],
  [
    '{"type":"BRANTOKE_WEB_VIEW_DATA/onDomLoaded","data":{"count":0}}',
    { name: 'onDomLoaded', data: { count: 0 } },
  ],
  ['{"type":"other/BRANTOKE_WEB_VIEW_DATA/onLinkClick","data":"/Cart"}', undefined],
  ['BRANTOKE_WEB_VIEW_DATA/onLinkClick', undefined],
  ['{"type":"BRANTOKE_WEB_VIEW_DATA/', undefined],
  ['"BRANTOKE_WEB_VIEW_DATA/"', undefined],
  [{ type: 'BRANTOKE_WEB_VIEW_DATA/onLinkClick', data: '/Cart' }, undefined],
  [null, undefined],
])('readPageMessage(%j) returns %j', (text, message) => {
  expect(readPageMessage(text)).toEqual(message);
});
