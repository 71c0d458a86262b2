import type { Actions, RootState } from 'app/models';

/** One entry of a model's action list: the fields an action carries beside `type`, and what its dispatch answers. */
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
 * Dispatch answers the effect's result. It rejects with the effect's failure, which the error handler has then
 * already reported, or with `CancelledError` when a newer call overtook it or an earlier one was still running.
 */
export type Dispatch = <T extends ActionType>(action: ActionOf<T>) => Promise<ResultOf<T>>;

/** The quiet end of a call that was overtaken or ignored: nothing failed, and nothing more is to be done. */
export class CancelledError extends Error {
  override name = 'Dropped';
}
