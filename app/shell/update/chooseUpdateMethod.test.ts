import { chooseUpdateMethod } from './chooseUpdateMethod';

test.each([
  [1, 'downloaded', 'wifi', 'install'],
  [6, 'downloaded', 'mobile', 'install'],
  [6, 'missing', 'mobile', 'install'],
  [6, 'missing', 'wifi', 'background'],
  [7, 'downloaded', 'wifi', 'downloadPage'],
  [10, 'missing', 'mobile', 'downloadPage'],
  [11, 'downloaded', 'wifi', 'browser'],
])(
  'offer number %i, with the APK %s and the connection %s, uses the method "%s"',
  (offerCount, file, connection, method) => {
    const offer = { offerCount, isDownloaded: file === 'downloaded', isOnWifi: connection === 'wifi' };
    expect(chooseUpdateMethod({ ...offer, isManual: false })).toBe(method);
    expect(chooseUpdateMethod({ ...offer, isManual: true })).toBe(offerCount > 6 ? 'browser' : 'install');
  },
);
