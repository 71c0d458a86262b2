import { ListEmpty } from 'app/components/list/ListEmpty';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';

interface SetupRequiredProps {
  text: string;
  /** What the button that leads there says. */
  title: string;
  onPress: () => unknown;
  /** Looks, at each return, whether it has been done. */
  refetch: () => unknown;
}

/** What has to be done before a screen of the wallet can do its work. */
export function SetupRequired({ refetch, ...step }: SetupRequiredProps) {
  useOnRefocus(refetch);
  return <ListEmpty emptyIconType="kongyemianDaifukuan" {...step} />;
}
