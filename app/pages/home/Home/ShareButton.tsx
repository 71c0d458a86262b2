import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { showPoster } from 'app/components/poster/showPoster';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';

/** Opens a poster for sharing the user's partner shop. Hidden for users who don't belong to one. */
export function ShareButton() {
  const { loginInfo, userInfo } = useAppState(({ user }) => user);
  const o2oShopId = loginInfo.extra?.o2oShopId || loginInfo.extra?.o2oShopIdRelation;
  if (!o2oShopId) return null;
  return (
    <TouchableOpacity
      style={styles.button}
      accessibilityLabel="分享店铺"
      onPress={() => showPoster({ userInfo, loginInfo, o2oShopId, shareData: {} })}
    >
      <Iconfont type="shouye_fenxiang" size={18} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  button: {
    position: 'absolute',
    right: space.md,
    bottom: 63,
    width: 43,
    height: 43,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21.5,
    borderWidth: 2,
    borderColor: 'rgba(0, 0, 0, 0.15)',
    backgroundColor: colors.white,
  },
});
