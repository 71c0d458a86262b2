import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { LotteryDrawResult, PrizeReceiver } from 'app/domain/lottery';

export const getQuizInfo = (id: Id) =>
  httpClient.get<object>(url`/api/quorvel/customer/quiz/getQuizWithConjecture`).query({ id }).body();

/** The guesses that the user has made in quizzes. */
export const getUserConjectures = () =>
  httpClient.get(url`/api/quorvel/customer/quiz/conjecture/getUserConjectures`).then(({ body }) => body);

export const initForLottery = (quizId: Id) =>
  httpClient.get<object>(url`/api/quorvel/customer/quiz/lottery/${quizId}`).body();

export const draw = (quizId: Id) =>
  httpClient.put<LotteryDrawResult>(url`/api/quorvel/customer/quiz/lottery/${quizId}/draw`).body();

export const setReceiverInfo = ({ resultId, params }: { resultId: Id; params: Partial<PrizeReceiver> }) =>
  httpClient
    .put(url`/api/quorvel/customer/quiz/lottery/setReceiverInfo/${resultId}`)
    .send(params)
    .succeeded();
