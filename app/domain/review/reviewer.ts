import { isTrue } from 'app/core/parse';
import type { Comment } from 'app/domain/review';

/** Masks the name of a reviewer, such as "林**晓". Reviews are anonymous unless `anonymous` is false. */
export function handleName(anonymous: string | boolean | undefined = true, name = ''): string {
  return isTrue(anonymous) ? '匿名' : `${name.charAt(0)}**${name.charAt(name.length - 1)}`;
}

type Scores = Pick<Comment, 'describe' | 'express' | 'service'>;
const BEST = 5;

/** A single rating, or the average of all three, with four decimals. Missing ratings count as 5. */
export function getScore(scores: Scores, key?: keyof Scores): string {
  const { express, service, describe } = scores;
  const counted = key ? [scores[key]] : [express, service, describe];
  const sum = counted.reduce<number>((total, score) => total + (score || BEST), 0);
  return (sum / counted.length).toFixed(4);
}
