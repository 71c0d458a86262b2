import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useAppState } from 'app/core/store/hooks';
import { registerSendCoupons } from 'app/services/registration';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

type GiftRecord = DesignWidgetRecord<{ src?: string; height?: number; url?: DesignLink }>;

/** Whether the offer was made since the app started. It is made only once. */
let wasOffered = false;

/** A dialog that invites guests to register, if new users get coupons. */
export default function DesignGift({ designContext: { content } }: WidgetProps<GiftRecord>) {
  const { gotoPage } = useWidgetHost();
  const isGuest = useAppState(({ user }) => user.authStatus === 'guest');
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isGuest || wasOffered) return;
    wasOffered = true;
    registerSendCoupons().then(
      (coupons) => setShown(coupons.length > 0),
      () => {},
    );
  }, [isGuest]);

  const width = getWindowWidth() * 0.9;
  const { src, height = width, url } = content?.data ?? {};
  const close = () => setShown(false);
  return (
    <RNModal visible={isShown && isGuest}>
      <View style={styles.window}>
        <TouchableOpacity
          accessibilityLabel="新人礼包"
          onPress={() => {
            close();
            return gotoPage(url);
          }}
        >
          <CmsImage src={src} style={{ width, height }} />
        </TouchableOpacity>
        <TouchableOpacity style={styles.close} onPress={close} accessibilityLabel="关闭">
          <Iconfont type="ic-close" size={26} color={colors.white} />
        </TouchableOpacity>
      </View>
    </RNModal>
  );
}

const styles = createStyles({
  window: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: colors.mask,
  },
  close: {
    width: 43,
    height: 43,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 2,
    borderColor: colors.white,
  },
});
