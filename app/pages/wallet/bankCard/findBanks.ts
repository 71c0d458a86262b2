import type { Bank } from 'app/domain/merchant';

/** How many banks to list before the user types anything. */
const MAX_UNFILTERED = 50;

/** Adds the ID to repeated names, so that the user can tell the banks apart. */
function withUniqueNames(banks: readonly Bank[]) {
  const names = new Set<string>();
  return banks.map((bank) => {
    const { id, bankName } = bank;
    const isDuplicate = names.has(bankName);
    names.add(bankName);
    return { ...bank, shownName: isDuplicate ? `${bankName}（${id}）` : bankName };
  });
}

/** Returns the banks whose names contain the search text, shortest names first. */
export const findBanks = (banks: readonly Bank[], word: string) =>
  word
    ? withUniqueNames(banks)
        .filter(({ shownName }) => shownName.includes(word))
        .sort((one, other) => one.shownName.length - other.shownName.length)
    : withUniqueNames(banks.slice(0, MAX_UNFILTERED));
