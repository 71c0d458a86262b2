import type { Actions, RootState } from 'app/models';

/**
 * Declares an action in a model's list of actions: its fields besides `type`, and the result that `dispatch` resolves
 * to.
 */
export interface Action<Fields extends object = Record<never, never>, Result = void> {
  fields: Fields;
  result: Result;
}

export type ActionType = keyof Actions & string;
export type ActionOf<T extends ActionType> = { type: T } & Actions[T]['fields'];
export type ResultOf<T extends ActionType> = Actions[T]['result'];

export type Namespace = keyof RootState & string;
/** The names of a model's actions, without the namespace. */
export type ActionName<N extends Namespace> = ActionType extends infer T
  ? T extends `${N}/${infer Name}`
    ? Name
    : never
  : never;

type TypeOf<N extends Namespace, Name extends string> = `${N}/${Name}` & ActionType;
export type NamedAction<N extends Namespace, Name extends string> = ActionOf<TypeOf<N, Name>>;
export type NamedResult<N extends Namespace, Name extends string> = ResultOf<TypeOf<N, Name>>;

/**
 * Resolves to the effect's result. Rejects with the effect's error, which has already been reported, or with
 * `CancelledError`.
 */
export type Dispatch = <T extends ActionType>(action: ActionOf<T>) => Promise<ResultOf<T>>;

/**
 * Thrown if a newer call has cancelled this one, if this one was ignored because an earlier call was still running, or
 * if the account has changed. This isn't a failure and needs no handling.
 */
export class CancelledError extends Error {
  override name = 'CancelledError';
}
