import { Button } from 'app/components/kit/Button';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { useClaimCouponCode } from './useClaimCouponCode';

/** Input row for claiming a coupon by its code. */
export function ClaimCodeRow() {
  const claimByCode = useClaimCouponCode();
  const [code, setCode] = useState('');
  const claim = async () => {
    const couponCode = code.trim();
    if (!couponCode) return;
    const { success, msg } = await claimByCode(couponCode);
    Toast.info(success ? '领取成功' : msg || '券不存在或已被领取', 1);
  };
  return (
    <View style={styles.row}>
      <ControlledTextInput
        style={styles.input}
        value={code}
        onChange={setCode}
        placeholder="请输入券码"
        autoCorrect={false}
      />
      <Button type={code ? 'primary' : 'default'} size="middle" onClick={claim}>
        券码领券
      </Button>
    </View>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    backgroundColor: colors.white,
  },
  input: {
    ...font.body,
    flex: 1,
    height: theme.button_height_md,
    paddingVertical: 0,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_xs,
  },
});
