/**
 * Parts of a whole amount by the lines' weights. Cutting the running sums leaves no fen over, and no part is greater
 * than its weight while the amount isn't greater than all of them.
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
