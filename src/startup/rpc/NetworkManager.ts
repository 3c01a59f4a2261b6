import type { NetName } from "./NetName";
import { Network } from "./Network";
import { RPC } from "./RPC";
import { RPCDispatch } from "./RPCDispatch";
import { Schema } from "./Schema";
import { type CreateSocket, createWebSocket } from "./Socket";

/** The client's connections by name. */
export class NetworkManager {
  /** True while a close of the game connection that the client itself made is still to be reported. */
  static cutOff = false;

  /** The procedures in force on every connection: the battle server has no handshake that would bring its own. */
  static readonly schema = new Schema();

  /** How connections made from now on open their sockets. */
  static createSocket: CreateSocket = createWebSocket;

  private static readonly nets = new Map<NetName, Network>();
  /** Kept apart from the connections: handlers are registered once, but a connection may be forgotten. */
  private static readonly dispatches = new Map<NetName, RPCDispatch>();

  /** The connection of this name. */
  static getNet(name: NetName): Network {
    let net = NetworkManager.nets.get(name);
    if (!net) {
      const rpc = new RPC(NetworkManager.schema);
      net = new Network(name, rpc, NetworkManager.getDispatch(name), NetworkManager.createSocket);
      NetworkManager.nets.set(name, net);
    }
    return net;
  }

  /** The handlers of the connection of this name. */
  static getDispatch(name: NetName): RPCDispatch {
    let dispatch = NetworkManager.dispatches.get(name);
    if (!dispatch) {
      dispatch = new RPCDispatch();
      NetworkManager.dispatches.set(name, dispatch);
    }
    return dispatch;
  }

  /** Closes the socket of this connection, which can connect again later. */
  static disconnect(name: NetName): void {
    NetworkManager.nets.get(name)?.close();
  }

  /** Closes this connection and forgets it. */
  static closeNet(name: NetName): void {
    NetworkManager.disconnect(name);
    NetworkManager.nets.delete(name);
  }
}
