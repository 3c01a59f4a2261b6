/**
 * The words in which every `protocol.ts` writes down what travels between client and server. Both ends read
 * these files, so nothing here needs a browser or a connection.
 */

declare const value: unique symbol;

/** The kinds of value that the wire knows, with their numbers in the schema text. */
export const TypeCode = { INTEGER: 0, TEXT: 1, RECORD: 2, USER: 3, USER_ID: 4, BYTES: 5 } as const;

/** One kind of value; `V` is what it is in TypeScript. */
export interface Type<V = unknown> {
  readonly code: number;
  /** The class of a record. */
  readonly record?: RecordClass;
  readonly isList: boolean;
  /** Whether the value, or a part of it, must never be logged. */
  readonly isSecret: boolean;
  /** The argument's name in the schema text; only people read it. */
  readonly name?: string;
  readonly [value]?: () => V;
}

/** A type of which `list` can make a list. */
export interface Single<V = unknown> extends Type<V> {
  readonly isList: false;
}

/** A record's name and its fields in the order in which they travel. */
export interface RecordClass {
  readonly name: string;
  readonly fields: Readonly<Record<string, Type>>;
}

/** Procedure names with the types of their arguments, as `procedures` takes them. */
export type Procedures = Readonly<Record<string, readonly Type[]>>;

/** The TypeScript type of a protocol type: `export type Horse = Value<typeof Horse>`. */
export type Value<T> = T extends Type<infer V> ? V : never;

/** The TypeScript types of a procedure's arguments. */
export type Values<A> = A extends readonly Type[] ? { -readonly [I in keyof A]: Value<A[I]> } : never;

/** The function that sends a call of this procedure. */
export type Send<A> = (...args: Values<A>) => void;

/** The same for a request that spends; false when it has sent nothing, since the one before is on its way. */
export type SendOnce<A> = (...args: Values<A>) => boolean;

/** The procedures of `C` that the client calls on the server. */
export type ServerCall<C> = keyof C & `rpc_server_${string}`;

/** The procedures of `C` that the server calls on the client. */
export type ClientCall<C> = keyof C & `rpc_client_${string}`;

const single = <V>(code: number, isSecret = false): Single<V> => ({ code, isList: false, isSecret });

/** A whole number within ±(2^53 − 1). Flags travel as 0 and 1, large numbers as a pair in a list. */
export const int = single<number>(TypeCode.INTEGER);

/** A text. */
export const text = single<string>(TypeCode.TEXT);

/** A text that no log may show: tokens, login codes, sessions, passwords, receipts, signatures. */
export const secret = single<string>(TypeCode.TEXT, true);

/** The id of a player. */
export const userId = single<number>(TypeCode.USER_ID);

/** Bytes as they are. */
export const bytes = single<Uint8Array>(TypeCode.BYTES);

/** A list of values of one type. */
export function list<V>(of: Single<V>): Type<V[]> {
  return { code: of.code, record: of.record, isList: true, isSecret: of.isSecret };
}

/** A record with the name of its class on the server. */
export function record<const F extends Readonly<Record<string, Type>>>(
  name: string,
  fields: F,
): Single<{ -readonly [K in keyof F]: Value<F[K]> }> {
  const isSecret = Object.values(fields).some((field) => field.isSecret);
  return { code: TypeCode.RECORD, record: { name, fields }, isList: false, isSecret };
}

/** A record that may be absent. */
export function maybe<V extends object>(of: Single<V>): Single<V | undefined> {
  return of as Single<V | undefined>;
}

/** The same type with a name for this argument, where the type alone does not say what is meant. */
export function named<V>(name: string, type: Type<V>): Type<V> {
  return { ...type, name };
}

const secretCalls = new Set<string>();
const fixedIds = new WeakMap<object, Readonly<Record<string, number>>>();

/**
 * Procedures with their arguments. `ids` fixes the numbers of those that are called before a schema has been
 * pushed; all others get theirs from the server.
 */
export function procedures<const C extends Procedures>(calls: C, ids: { [N in keyof C]?: number } = {}): C {
  for (const name in calls) if (calls[name].some((type) => type.isSecret)) secretCalls.add(name);
  fixedIds.set(calls, ids as Record<string, number>);
  return calls;
}

/** Whether an argument of this procedure must never be logged. */
export function isSecretCall(name: string): boolean {
  return secretCalls.has(name);
}

/** The fixed ids among these procedures; nothing when `calls` did not come from `procedures`. */
export function fixedIdsOf(calls: unknown): Readonly<Record<string, number>> | undefined {
  return fixedIds.get(calls as object);
}
