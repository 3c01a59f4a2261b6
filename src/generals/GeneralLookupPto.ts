import type { Component } from "@/engine/Component";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { Replies } from "@/startup/rpc/Replies";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GeneralInfoType } from "./GeneralInfoType";
import { calls, type GeneralAttributes, type GeneralProperty, type GeneralRecord } from "./protocol";

/** Asks the server for a general's attributes. */
export class GeneralLookupPto {
  private static readonly attributes = new Replies<GeneralAttributes>();
  private static readonly previews = new Replies<GeneralAttributes>();

  /** Template of the general whose card is to open as soon as the server has told; 0 once the player looks elsewhere. */
  static awaitedCard = 0;

  /** Asks for the attributes of one of the player's generals; an owner that is hidden by then is not called. */
  static getGenAttInfo(
    gid: string,
    callback: (attributes: GeneralAttributes) => void,
    owner?: Component,
  ): void {
    GeneralLookupPto.rpc_server_general_property(gid);
    GeneralLookupPto.attributes.expect(callback, owner);
  }

  /** Asks what a general would be like with these stars, at this level. */
  static lookGenInfo(
    gTmpId: number,
    star: number,
    grade: number,
    callback: (general: GeneralRecord, attributes: GeneralAttributes) => void,
    owner?: Component,
  ): void {
    const looked = { gid: "", gTmpId, name: "", grade, star, headSkinId: 0 };
    GeneralLookupPto.rpc_server_general_property_custom(gTmpId, star, grade);
    GeneralLookupPto.previews.expect((answer) => callback({ ...looked, force: answer.force }, answer), owner);
  }

  /** Looks a general up and opens its card. */
  static showPreview(gTmpId: number, star: number, grade: number, owner?: Component): void {
    GeneralLookupPto.awaitedCard = gTmpId;
    const show = (gen: GeneralRecord, arrt: GeneralProperty) => {
      if (GeneralLookupPto.awaitedCard !== gTmpId) return;
      GeneralLookupPto.awaitedCard = 0;
      openView(ViewConfig.GENERAL_DESC, { type: GeneralInfoType.WJ, gen, arrt });
    };
    GeneralLookupPto.lookGenInfo(gTmpId, star, grade, show, owner);
  }

  @c2s(calls) static rpc_server_general_property: Send<typeof calls.rpc_server_general_property>;
  @c2s(calls) static rpc_server_general_property_custom: Send<
    typeof calls.rpc_server_general_property_custom
  >;

  @s2c(calls) static rpc_client_general_property(
    _gid: string,
    force: number[],
    property: GeneralProperty,
  ): void {
    GeneralLookupPto.attributes.give({ ...property, force });
  }

  @s2c(calls) static rpc_client_general_property_custom(
    _gTmpId: number,
    force: number[],
    property: GeneralProperty,
  ): void {
    GeneralLookupPto.previews.give({ ...property, force });
  }
}
