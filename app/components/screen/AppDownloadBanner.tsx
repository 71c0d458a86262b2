import { Button } from 'app/components/kit/Button';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { openUrl } from 'app/components/links/openUrl';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { notBrantokeWeb } from 'app/core/edition';
import { settings } from 'app/core/settings';
import { setStore } from 'app/core/storage/deviceStore';
import { useState } from 'react';
import { View } from 'react-native';

/**
 * Returns whether the user has closed the banner before. Reads `localStorage` directly, because `getStore` is
 * asynchronous and a banner that appears late would push the screen down.
 */
function wasClosed(): boolean {
  try {
    return window.localStorage.getItem('showAppDownload') === 'false';
  } catch {
    return false;
  }
}

/** Asks visitors of the web edition to download the app. Once closed, it never appears again. */
export function AppDownloadBanner() {
  const [isShown, setShown] = useState(() => notBrantokeWeb && !wasClosed());
  const close = () => {
    setShown(false);
    void setStore('showAppDownload', false);
  };
  if (!isShown) return null;
  return (
    <View style={styles.banner}>
      <TouchableOpacity hitSlop={12} accessibilityLabel="不再显示" onPress={close}>
        <Iconfont type="ic-close" size={16} color={colors.inkSoft} />
      </TouchableOpacity>
      <Svg type="yaocenlogo" width={84} height={14} />
      <Text style={styles.name}>曜岑商城App</Text>
      <Button type="primary" size="small" onClick={() => openUrl(settings.downloadPage)}>
        下载
      </Button>
    </View>
  );
}

const styles = createStyles({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 52,
    paddingHorizontal: space.md,
    borderBottomWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.white,
  },
  name: { ...font.body, flex: 1 },
});
