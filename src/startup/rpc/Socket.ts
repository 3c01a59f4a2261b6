/** As much of a WebSocket as a connection needs; hosts without one bring their own. */
export type Socket = Pick<
  WebSocket,
  "binaryType" | "readyState" | "onopen" | "onmessage" | "onclose" | "onerror" | "send" | "close"
>;

/** Opens a socket to an address. */
export type CreateSocket = (url: string) => Socket;

/** The states of a socket. */
export const SocketState = { CONNECTING: 0, OPEN: 1, CLOSING: 2, CLOSED: 3 } as const;

/** The platform's own WebSocket. */
export const createWebSocket: CreateSocket = (url) => new WebSocket(url, ["binary", "base64"]);
