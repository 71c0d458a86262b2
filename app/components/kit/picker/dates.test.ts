import { type DatePart, getDateOptions, setDatePart } from './dates';

const range = { from: new Date(2018, 2, 15), to: new Date(2024, 4, 10) };

describe('if the user can select 2018-03-15 to 2024-05-10', () => {
  test.each<[string, DatePart, number, string]>([
    ['2023-01-31', 'month', 2, '2023-02-28'],
    ['2020-01-31', 'month', 2, '2020-02-29'],
    ['2020-02-29', 'year', 2021, '2021-02-28'],
    ['2023-12-31', 'year', 2024, '2024-05-10'],
    ['2019-01-01', 'year', 2018, '2018-03-15'],
  ])('`setDatePart` changes %s by setting its %s to %i, which gives %s', (day, field, value, moved) => {
    expect(setDatePart(new Date(`${day}T00:00`), field, value, range)).toEqual(new Date(`${moved}T00:00`));
  });

  test.each<[string, DatePart, number, number]>([
    ['2020-06-15', 'year', 2018, 2024],
    ['2020-06-15', 'month', 1, 12],
    ['2018-06-15', 'month', 3, 12],
    ['2024-05-01', 'month', 1, 5],
    ['2020-02-15', 'day', 1, 29],
    ['2018-03-20', 'day', 15, 31],
    ['2024-05-01', 'day', 1, 10],
  ])('`getDateOptions` for %s lists each %s from %i to %i', (day, field, first, last) => {
    const options = getDateOptions(new Date(`${day}T00:00`), field, range);
    expect([options[0].value, options.at(-1)?.value]).toEqual([first, last]);
  });
});
