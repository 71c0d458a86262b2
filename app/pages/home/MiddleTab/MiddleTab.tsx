import { ListEmpty } from 'app/components/list/ListEmpty';

/** The middle tab is a way to other pages and has none of its own. */
export default function MiddleTab() {
  return <ListEmpty />;
}
