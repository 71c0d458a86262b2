import { ListEmpty } from '../list/ListEmpty';
import { Header } from './Header';

/** Shown instead of a screen that was opened without a required param. */
export const PageNotFound = () => (
  <>
    <Header />
    <ListEmpty text="未找到该页" />
  </>
);
