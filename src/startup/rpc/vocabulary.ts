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
  /** Whether a record may be absent. */
  readonly isOptional?: boolean;
  /** Whether the value, or a part of it, must never be logged. */
  readonly isSecret: boolean;
  /** Whether a player has chosen it, as a name for himself or his legion. */
  readonly isNickname?: boolean;
  /** The argument's name in the schema text; only people read it. */
  readonly name?: string;
  /** Of a result: what the player reads when it is a refusal; "" where somebody else says it. */
  readonly refusal?: string;
  /** Of a result: whether this code says that it was done. */
  readonly isDone?: (code: unknown) => boolean;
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

/** A request that may be repeated: it reads, says how something stands from now on, or is meant each time. */
export interface Repeatable<A extends readonly Type[] = readonly Type[]> {
  readonly args: A;
  readonly answers?: undefined;
  readonly isEach?: undefined;
  readonly isChoice?: undefined;
  readonly isSlow?: undefined;
}

/** A request that changes something which must not change twice: it leaves once, until it is answered. */
export interface Once<A extends readonly Type[] = readonly Type[]> {
  readonly args: A;
  /** The server's calls that answer it. */
  readonly answers: readonly ClientName[];
  /** Whether the next may leave before the answer, if its arguments are others. */
  readonly isEach: boolean;
  /** Whether it sets something, so that the last one holds: the player may go back to what he had chosen before. */
  readonly isChoice?: boolean;
  /** Whether the server asks somebody else first, and meanwhile answers what came later. */
  readonly isSlow?: boolean;
  /** Whether it leaves again by itself, also when the server has passed it over. */
  readonly isAssured?: boolean;
}

/** What the client asks of the server. */
export type Request<A extends readonly Type[] = readonly Type[]> = Repeatable<A> | Once<A>;

/**
 * Whether a request is an order, which changes something. Only such a request names its answers; the others are answered by
 * the call of their own name.
 */
export const isOrder = (request: Request): request is Once => request.answers !== undefined;

type ServerName = `rpc_server_${string}`;
type ClientName = `rpc_client_${string}`;

type Procedure = Request | readonly Type[];

/** Procedures by their names: what the client asks of the server, and the arguments of the server's own calls. */
export type Procedures = { readonly [name: ServerName]: Request } & {
  readonly [name: ClientName]: readonly Type[];
};

/** The TypeScript type of a protocol type: `export type Horse = Value<typeof Horse>`. */
export type Value<T> = T extends Type<infer V> ? V : never;

/** The TypeScript types of a procedure's arguments. */
export type Values<P> = P extends readonly Type[]
  ? { -readonly [I in keyof P]: Value<P[I]> }
  : P extends Request<infer A>
    ? Values<A>
    : never;

/** The function that sends a request; for one that leaves once it answers whether it has, or one is still on its way. */
export type Send<P> = (...args: Values<P>) => P extends Once ? boolean : void;

/** The procedures of `C` that the client calls on the server. */
export type ServerCall<C> = keyof C & ServerName;

/** The procedures of `C` that the server calls on the client. */
export type ClientCall<C> = keyof C & ClientName;

const single = <V>(code: number, isSecret = false): Single<V> => ({ code, isList: false, isSecret });

/** A whole number within ±(2^53 − 1). Flags travel as 0 and 1, large numbers as a pair in a list. */
export const int = single<number>(TypeCode.INTEGER);

/** A text. */
export const text = single<string>(TypeCode.TEXT);

/** How a player has called himself or his legion: it arrives as others may read it (`nameAsSeen`). */
export const nickname: Single<string> = { ...text, isNickname: true };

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

const recordClasses = new Map<string, RecordClass>();

/** A record with the name of its class on the server. */
export function record<const F extends Readonly<Record<string, Type>>>(
  name: string,
  fields: F,
): Single<{ -readonly [K in keyof F]: Value<F[K]> }> {
  recordClasses.set(name, { name, fields });
  const isSecret = Object.values(fields).some((field) => field.isSecret);
  return { code: TypeCode.RECORD, record: { name, fields }, isList: false, isSecret };
}

/** The fields that the client knows of a class; none of one that only the server knows. */
export const knownFields = (className: string) => Object.entries(recordClasses.get(className)?.fields ?? {});

/** What stands for a value that has not travelled. */
export function emptyOf({ code, isList }: Pick<Type, "code" | "isList">): unknown {
  if (isList) return [];
  if (code === TypeCode.TEXT) return "";
  if (code === TypeCode.BYTES) return new Uint8Array();
  return code === TypeCode.INTEGER || code === TypeCode.USER_ID ? 0 : undefined;
}

/** A record that may be absent. */
export function maybe<V extends object>(of: Single<V>): Single<V | undefined> {
  return { ...(of as Single<V | undefined>), isOptional: true };
}

/** Gives an argument a name, where the type alone does not say what is meant. */
export function named<V>(name: string, type: Type<V>): Type<V> {
  return { ...type, name };
}

/**
 * How a request went, in its answer: any code above 0 says that it was done, or nothing but `success` where that is the only
 * one. All others are refusals, which the player hears in these words, or without them from the server or a screen that
 * knows the reason.
 */
export const result = (refusal = "", success?: number): Type<number> => ({
  ...named("result", int),
  refusal,
  isDone: (code) => (success === undefined ? Number(code) > 0 : code === success),
});

/** Declares a request that may be repeated, with the types of its arguments. */
export const repeatable = <const A extends readonly Type[]>(...args: A): Repeatable<A> => ({ args });

/**
 * Declares a request that leaves once: not again until this call of the server has come (or one of these), the
 * connection is lost, or it is certain that the server has passed it over.
 */
export const once = <const A extends readonly Type[]>(
  answers: ClientName | readonly ClientName[],
  ...args: A
): Once<A> => ({ args, answers: [answers].flat(), isEach: false });

/** Declares a request that leaves once for each of many things, like a gift to a friend: the next friend need not wait. */
export const onceEach = <const A extends readonly Type[]>(...how: Parameters<typeof once<A>>): Once<A> => ({
  ...once<A>(...how),
  isEach: true,
});

/** Declares `onceEach` for what the player sets, like a general in his place: only the repetition of the last one has to wait. */
export const choice = <const A extends readonly Type[]>(...how: Parameters<typeof once<A>>): Once<A> => ({
  ...onceEach<A>(...how),
  isChoice: true,
});

/** Says of a request that the server asks somebody else first: what came later may be answered before it. */
export const slowly = <R extends Once>(request: R): R => ({ ...request, isSlow: true });

/** Says of a report that it leaves again by itself until it is answered: when it is passed over, nobody is told to try again. */
export const assured = <R extends Once>(request: R): R => ({ ...request, isAssured: true });

/** The types of a procedure's arguments, whoever calls it. */
export const argsOf = (procedure: Procedure) => ("args" in procedure ? procedure.args : procedure);

const secretCalls = new Set<string>();
const fixedIds = new WeakMap<object, Readonly<Record<string, number>>>();

/**
 * Procedures with their arguments. `ids` fixes the numbers of those that are called before a schema has been
 * pushed; all others get theirs from the server.
 */
export function procedures<const C extends Procedures>(calls: C, ids: { [N in keyof C]?: number } = {}): C {
  for (const [name, procedure] of Object.entries<Procedure>(calls))
    if (argsOf(procedure).some((type) => type.isSecret)) secretCalls.add(name);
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
