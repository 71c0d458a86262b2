import { ListEmpty } from 'app/components/list/ListEmpty';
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
export function FirstStep({ askAgain, ...step }: FirstStepProps) {
  useReturn(askAgain);
  return <ListEmpty emptyIconType="kongyemianDaifukuan" {...step} />;
}
