import { ListEmpty } from 'app/components/list/ListEmpty';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';

interface SetupRequiredProps {
  text: string;
  /** Text of the button. */
  title: string;
  onPress: () => unknown;
  /** Called when the user returns to the screen, to check whether the step is done. */
  refetch: () => unknown;
}

/** Shown instead of a wallet screen's content until the user has completed a step, such as adding a bank card. */
export function SetupRequired({ refetch, ...step }: SetupRequiredProps) {
  useOnRefocus(refetch);
  return <ListEmpty emptyIconType="kongyemianDaifukuan" {...step} />;
}
