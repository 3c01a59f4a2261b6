import { host } from "@/startup/hosts/current";
import { NetName } from "@/startup/rpc/NetName";
import type { Network } from "@/startup/rpc/Network";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { BATTLE_ERRORS } from "./battleErrors";

/** The connection to the battle server. Of a socket that the client has given up itself, nobody hears any more. */
export class BattleLink {
  /** The connection while its socket is wanted. */
  private curFightdNetwork: Network | undefined;

  /** Opens a socket; `onLost` hears the message for the player when it fails or is closed by the other end. */
  connect(url: string, onConnected: () => void, onLost: (message: string) => void): void {
    this.drop();
    const net = NetworkManager.getNet(NetName.BATTLE);
    const counts = (replaced = false) => this.curFightdNetwork === net && !replaced;
    const onSocketClose = () => onLost(BATTLE_ERRORS.network);
    const onSocketError = () => host.closesFailedSockets || onLost(BATTLE_ERRORS.connect);
    net.openCallback = () => counts() && onConnected();
    net.closeCallback = (replaced) => counts(replaced) && onSocketClose();
    net.errorCallback = (replaced) => counts(replaced) && onSocketError();
    this.curFightdNetwork = net;
    try {
      net.connectURL(url);
    } catch (error) {
      console.error("[battle] an address that cannot be opened", error);
      onLost(BATTLE_ERRORS.connect);
    }
  }

  /** Closes the socket, and keeps the connection for the next fight of a chain. */
  drop(): void {
    this.curFightdNetwork = undefined;
    NetworkManager.disconnect(NetName.BATTLE);
  }

  /** Closes the socket and forgets the connection. */
  close(): void {
    this.curFightdNetwork = undefined;
    NetworkManager.closeNet(NetName.BATTLE);
  }
}
