import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import type { ActionOf, ResultOf } from 'app/core/store/action';
import { useActionRequest } from 'app/core/store/hooks';
import type { RequestState } from 'app/core/useRequest';
import { useRef } from 'react';

type Income = 'wallet/getIncomesStatistics' | 'wallet/getO2OShopIncomesStatistics';

/** Figures that are asked for anew at each return, from a list that may tell more by now; until then the last ones stand. */
export function useIncome<T extends Income>(action: ActionOf<T>): RequestState<ResultOf<T>> {
  const request = useActionRequest(action);
  const last = useRef(request.data);
  last.current = request.data ?? last.current;
  useOnRefocus(request.refetch);
  return { ...request, data: last.current };
}
