import { createModel } from 'app/core/store/model';

export type HelpState = Record<never, never>;
export type HelpActions = Record<never, never>;

export const help = createModel({
  namespace: 'help',
  state: {},
});
