import { isTrue } from 'app/core/parse';
import type { Comment } from 'app/domain/review';

/** Who wrote a review, as others may see it: "林**晓". A review that says nothing of it is anonymous. */
export function handleName(anonymous: string | boolean | undefined = true, name = ''): string {
  return isTrue(anonymous) ? '匿名' : `${name.charAt(0)}**${name.charAt(name.length - 1)}`;
}

type Scores = Pick<Comment, 'describe' | 'express' | 'service'>;
const BEST = 5;

/** One of a review's scores, or their mean, with four decimals. What wasn't scored counts as the best. */
export function getScore(scores: Scores, key?: keyof Scores): string {
  const { express, service, describe } = scores;
  const counted = key ? [scores[key]] : [express, service, describe];
  const sum = counted.reduce<number>((total, score) => total + (score || BEST), 0);
  return (sum / counted.length).toFixed(4);
}
