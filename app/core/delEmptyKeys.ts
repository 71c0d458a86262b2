/** Returns a copy without falsy fields. Note: this also drops `false`, `0` and `''`. */
export const delEmptyKeys = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;
