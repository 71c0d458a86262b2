import { showDialog } from 'app/components/dialog/dialogStack';
import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { wait } from 'app/core/wait';
import { View } from 'react-native';

/** The possible results of the other app, by the label of their button. "未安装" (not installed) is always required. */
export type SimulatedResults<Result> = Record<string, Result> & { 未安装: Result };

/** Delay before the dialog opens, so that it covers everything that the app has just opened. */
const SWITCH_MS = 100;

/**
 * Simulates another app, because its SDK isn't part of this project. Local builds show a dialog in which the tester
 * selects the result. All other builds behave as if the app weren't installed.
 */
export async function simulateThirdPartyApp<Result>(
  title: string,
  results: SimulatedResults<Result>,
): Promise<Result> {
  if (!settings.isLocalBuild) return results.未安装;
  await wait(SWITCH_MS);
  return new Promise((resolve) => {
    showDialog({
      disableCloseOnMaskClicked: true,
      renderContent: ({ hide }) => (
        <View style={styles.box}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.hint}>本地测试：请选择对方应用的结果</Text>
          {Object.entries(results).map(([outcome, result]) => (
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
