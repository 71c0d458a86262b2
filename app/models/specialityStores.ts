import { createModel } from 'app/core/store/model';

export type SpecialityStoresState = Record<never, never>;

export const specialityStores = createModel({
  namespace: 'specialityStores',
  state: {},
});
