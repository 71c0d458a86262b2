import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { MaterialChannel } from 'app/domain/material';
import { View } from 'react-native';

interface NoticeBarProps {
  channel: MaterialChannel;
  /** Called when the user returns from the notice's material. */
  onReturn: () => void;
}

/** The current notice from headquarters, if there is one. */
export function NoticeBar({ channel, onReturn }: NoticeBarProps) {
  const { navigate } = useNavigation();
  const { data, isLoading } = useStoreRequest(
    { type: 'material/selectNoticeByNow', param: { channel } },
    ({ material }) => material,
  );
  const { notice, noticeId } = data;
  if (!notice) return isLoading && <View style={styles.bar} />;
  return (
    <TouchableOpacity
      style={styles.bar}
      onPress={() => navigate('MaterialInfo', { id: noticeId, refresh: onReturn })}
    >
      <Text style={styles.text}>公告：{notice}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  bar: {
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    backgroundColor: colors.yellowPale,
  },
  text: { ...font.small, color: colors.orange },
});
