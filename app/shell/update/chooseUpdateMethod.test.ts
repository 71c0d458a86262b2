import { chooseUpdateMethod } from './chooseUpdateMethod';

test.each([
  [1, 'present', 'wifi', 'install'],
  [6, 'present', 'mobile', 'install'],
  [6, 'missing', 'mobile', 'install'],
  [6, 'missing', 'wifi', 'background'],
  [7, 'present', 'wifi', 'downloadPage'],
  [10, 'missing', 'mobile', 'downloadPage'],
  [11, 'present', 'wifi', 'browser'],
])('offer %i with the package %s on %s: %s', (times, file, connection, road) => {
  const offer = { offerCount: times, isDownloaded: file === 'present', isOnWifi: connection === 'wifi' };
  expect(chooseUpdateMethod({ ...offer, isManual: false })).toBe(road);
  expect(chooseUpdateMethod({ ...offer, isManual: true })).toBe(times > 6 ? 'browser' : 'install');
});
