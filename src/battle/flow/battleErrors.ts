/** What the player is told when a fight breaks off. */
export const BATTLE_ERRORS = {
  data: "战斗数据获取失败，本次战斗已中断，请重新挑战(-99)",
  connect: "连接服务器失败，请重新挑战(-99)",
  network: "受网络影响，本次战斗已中断，请重新挑战(-99)",
  room: (answer: number) => `战斗房间验证失败(${answer})，本次战斗已中断，请重新挑战(-99)`,
  server: (reason: string, code: number) => `${reason}(${code})`,
};
