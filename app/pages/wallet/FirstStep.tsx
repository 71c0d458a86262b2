import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useReturn } from 'app/core/navigation/useReturn';

interface FirstStepProps {
  text: string;
  /** What the button that leads there says. */
  title: string;
  onPress: () => unknown;
  /** Looks, at each return, whether it has been done. */
  askAgain: () => unknown;
}

/** What has to be done before a screen of the wallet can do its work. */
export function FirstStep({ text, title, onPress, askAgain }: FirstStepProps) {
  useReturn(askAgain);
  return (
    <EmptyState icon="kongyemianDaifukuan" text={text}>
      <Button type="ghost" size="middleSmall" style={styles.button} onClick={onPress}>
        {title}
      </Button>
    </EmptyState>
  );
}

const styles = createStyles({ button: { marginTop: space.xl } });
