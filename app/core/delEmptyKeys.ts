/** A copy without the fields that hold nothing: false, 0 and the empty text count as nothing. */
export const delEmptyKeys = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<Fields>;
