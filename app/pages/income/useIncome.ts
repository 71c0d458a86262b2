import { useReturn } from 'app/core/navigation/useReturn';
import type { ActionOf, ResultOf } from 'app/core/store/action';
import { useAsked } from 'app/core/store/hooks';
import type { Question } from 'app/core/useAnswer';
import { useRef } from 'react';

type Income = 'wallet/getIncomesStatistics' | 'wallet/getO2OShopIncomesStatistics';

/** Figures that are asked for anew at each return, from a list that may tell more by now; until then the last ones stand. */
export function useIncome<T extends Income>(action: ActionOf<T>): Question<ResultOf<T>> {
  const question = useAsked(action);
  const last = useRef(question.answer);
  last.current = question.answer ?? last.current;
  useReturn(question.askAgain);
  return { ...question, answer: last.current };
}
