import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { CommentText } from 'app/components/upload/CommentText';
import { View } from 'react-native';

/** Field for the reason why the shop rejects a request. The buyer can read it. */
export const RejectionReasonField = ({ onChange }: { onChange: (reason: string) => void }) => (
  <View style={styles.field}>
    <Text style={font.aside}>拒绝原因</Text>
    <CommentText placeholder="请输入拒绝原因～" onChangeText={onChange} />
  </View>
);

const styles = createStyles({ field: { alignSelf: 'stretch', gap: space.sm } });
