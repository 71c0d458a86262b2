import { ListEmpty } from '../list/ListEmpty';
import { Header } from './Header';

/** Takes the place of a screen that was opened without telling what to show. */
export const PageNotFound = () => (
  <>
    <Header />
    <ListEmpty text="未找到该页" />
  </>
);
