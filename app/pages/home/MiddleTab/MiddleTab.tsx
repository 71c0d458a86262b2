import { ListEmpty } from 'app/components/list/ListEmpty';

/** Placeholder content: pressing the middle tab normally opens another screen (see `MiddleTabButton`). */
export default function MiddleTab() {
  return <ListEmpty />;
}
