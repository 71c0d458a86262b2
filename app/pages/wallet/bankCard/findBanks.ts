import type { Bank } from 'app/domain/merchant';

/** Of so many banks nobody reads more without a word to look for. */
const MAX_UNFILTERED = 50;

/** Banks that share a name are told apart by their numbers in the list. */
function withUniqueNames(banks: readonly Bank[]) {
  const names = new Set<string>();
  return banks.map((bank) => {
    const { id, bankName } = bank;
    const isDuplicate = names.has(bankName);
    names.add(bankName);
    return { ...bank, shownName: isDuplicate ? `${bankName}（${id}）` : bankName };
  });
}

/** The banks with this word in their names, the shortest name first. */
export const findBanks = (banks: readonly Bank[], word: string) =>
  word
    ? withUniqueNames(banks)
        .filter(({ shownName }) => shownName.includes(word))
        .sort((one, other) => one.shownName.length - other.shownName.length)
    : withUniqueNames(banks.slice(0, MAX_UNFILTERED));
