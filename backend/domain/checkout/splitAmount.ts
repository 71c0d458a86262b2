/**
 * Splits an amount in proportion to the weights, without losing a fen to rounding. No part is greater than its weight,
 * unless the amount exceeds the sum of all weights.
 */
export function splitAmount(amount: number, weights: number[]): number[] {
  const all = weights.reduce((sum, weight) => sum + BigInt(weight), 0n);
  if (!all) return weights.map(() => 0);
  let sum = 0n;
  let given = 0n;
  return weights.map((weight) => {
    sum += BigInt(weight);
    const upToHere = (BigInt(amount) * sum) / all;
    const part = upToHere - given;
    given = upToHere;
    return Number(part);
  });
}
