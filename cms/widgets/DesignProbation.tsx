import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';

/**
 * Free product trials. Always says that there are none, because the server doesn't return any to campaign pages yet.
 */
export default function DesignProbation() {
  return <Text style={styles.text}>暂无新品参与试用</Text>;
}

const styles = createStyles({ text: { ...font.note, marginTop: space.md, textAlign: 'center' } });
