import { showDialog } from 'app/components/dialog/dialogStack';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { wait } from 'app/core/wait';
import { View } from 'react-native';

/** What the other app may answer, by words; how it answers when it isn't there is needed always. */
export type SimulatedResults<Answer> = Record<string, Answer> & { 未安装: Answer };

/** Another app comes to the front after whatever this one has just opened. */
const SWITCH_MS = 100;

/**
 * Stands in for another app on the phone, whose maker's kit isn't part of this build: it answers as when the app isn't
 * installed. In the local build whoever tests chooses the answer.
 */
export async function simulateThirdPartyApp<Answer>(
  title: string,
  answers: SimulatedResults<Answer>,
): Promise<Answer> {
  if (!settings.isLocalBuild) return answers.未安装;
  await wait(SWITCH_MS);
  return new Promise((resolve) => {
    showDialog({
      disableCloseOnMaskClicked: true,
      renderContent: ({ hide }) => (
        <View style={styles.box}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.hint}>本地测试：请选择对方应用的结果</Text>
          {Object.entries(answers).map(([outcome, result]) => (
            <Button key={outcome} size="middle" onClick={() => hide(() => resolve(result))}>
              {outcome}
            </Button>
          ))}
        </View>
      ),
    });
  });
}

const styles = createStyles({
  box: { gap: space.sm, paddingHorizontal: space.lg },
  title: { ...font.title, textAlign: 'center' },
  hint: { ...font.note, marginBottom: space.xs, textAlign: 'center' },
});
