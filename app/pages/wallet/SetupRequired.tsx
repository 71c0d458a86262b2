import { ListEmpty } from 'app/components/list/ListEmpty';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';

interface FirstStepProps {
  text: string;
  /** What the button that leads there says. */
  title: string;
  onPress: () => unknown;
  /** Looks, at each return, whether it has been done. */
  askAgain: () => unknown;
}

/** What has to be done before a screen of the wallet can do its work. */
export function SetupRequired({ askAgain, ...step }: FirstStepProps) {
  useOnRefocus(askAgain);
  return <ListEmpty emptyIconType="kongyemianDaifukuan" {...step} />;
}
