import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { LotteryDrawResult, PrizeReceiver } from 'app/domain/lottery';
import * as service from 'app/services/quiz';

export interface QuizState {
  quizInfo?: object;
  quizLottery?: object;
  conjectures?: unknown;
}

export interface QuizActions {
  'quiz/querySuccess': Action<{ payload: Partial<QuizState> }>;
  'quiz/getQuizInfo': Action<{ payload: { quizId: Id } }>;
  'quiz/getUserConjectures': Action;
  'quiz/initForLottery': Action<{ payload: { quizId: Id } }>;
  'quiz/draw': Action<{ payload: { quizId: Id } }, LotteryDrawResult>;
  'quiz/setReceiverInfo': Action<{ payload: { resultId: Id; params: Partial<PrizeReceiver> } }, boolean>;
}

/** A quiz whose participants can win prizes in a lottery. */
export const quiz = createModel({
  namespace: 'quiz',
  state: {},
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getQuizInfo({ payload: { quizId } }) {
      const quizInfo = yield* call(service.getQuizInfo, quizId);
      yield* put({ type: 'quiz/querySuccess', payload: { quizInfo } });
    },
    *getUserConjectures() {
      const conjectures = yield* call(service.getUserConjectures);
      yield* put({ type: 'quiz/querySuccess', payload: { conjectures } });
    },
    *initForLottery({ payload: { quizId } }) {
      const quizLottery = yield* call(service.initForLottery, quizId);
      yield* put({ type: 'quiz/querySuccess', payload: { quizLottery } });
    },
    draw: ({ payload: { quizId } }) => call(service.draw, quizId),
    setReceiverInfo: ({ payload }) => call(service.setReceiverInfo, payload),
  },
  leading: ['draw', 'setReceiverInfo'],
});
