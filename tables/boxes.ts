import type { Rows } from ".";

export default {
  BagSpeedUpTable: [
    {
      ID: 1,
      BagSpeedUpTime: 3600,
      BagSpeedUpTimeName: "宝箱加速1小时",
      BagSpeedUpTimeIcon: "ItemIcon/box_speed_up",
    },
  ],
  SpineTable: [{ ID: 21003, Url: "spine/box/light", ScaleX: 1, ScaleY: 1 }],
  TipsTable: {
    PulllCardTimeNotEnough: "今日开启次数已用完",
    BoxSpeedUpDocTxt: "观看广告，开启时间缩短%d小时",
  },
} satisfies Rows;
