import { Button } from 'app/components/kit/Button';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { LotteryDrawResult } from 'app/domain/lottery';
import { images } from 'app/images/index';
import { StyleSheet, View } from 'react-native';

interface LotteryResultPopupProps {
  type: 'success' | 'fail';
  modalData: LotteryDrawResult;
  clickClose: () => void;
  /** Opens the form for the winner's contact data. */
  openModal: () => void;
}

export function LotteryResultPopup({ type, modalData, clickClose, openModal }: LotteryResultPopupProps) {
  const { name, image, receiveDesc, receiveTypes = [] } = modalData;
  const needsContactData = Number(modalData.type) !== 1 && receiveTypes.length > 0;
  return (
    <RNModal visible animationType="fade" onRequestClose={needsContactData ? undefined : clickClose}>
      <View style={styles.window}>
        <View style={styles.card}>
          {type === 'fail' ? (
            <>
              <Text style={font.headline}>很遗憾，没有中奖</Text>
              <Text style={font.aside}>谢谢惠顾，下次再来</Text>
              <Button type="primary" onClick={clickClose}>
                知道了
              </Button>
            </>
          ) : (
            <>
              <Text style={font.aside}>恭喜您获得</Text>
              <Text style={font.headline}>{name}</Text>
              <Image source={image ? { uri: image } : images['design/prize']} style={styles.image} />
              <Button type="primary" onClick={needsContactData ? openModal : clickClose}>
                {needsContactData ? '请填写奖品收货信息' : '确定'}
              </Button>
              {!!receiveDesc && (
                <Text numberOfLines={3} style={styles.desc}>
                  {receiveDesc}
                </Text>
              )}
            </>
          )}
          {!needsContactData && (
            <TouchableOpacity style={styles.close} onPress={clickClose} accessibilityLabel="关闭">
              <Iconfont type="ic-close" size={16} color={colors.inkSoft} />
            </TouchableOpacity>
          )}
        </View>
      </View>
    </RNModal>
  );
}

const styles = createStyles({
  window: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.maskPale,
  },
  card: {
    width: 280,
    alignItems: 'center',
    gap: space.md,
    padding: space.xl,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  image: { width: 125, height: 125 },
  desc: { ...font.note, textAlign: 'center' },
  close: { position: 'absolute', top: 0, right: 0, padding: space.md },
});
