import type { Rows } from ".";

/** What players are told at their farm and at others'. */
export default {
  TipsTable: {
    GetFarmInfoRsp_error: "暂时看不到这个孵化基地",

    FarmProduceRsp_error: "放入精灵蛋失败",
    FarmClearRsp_error: "铲除失败，精灵蛋可能已经孵化了",
    Msg_FarmOwnerSpeedUpRsp_Failed: "加速失败，精灵蛋可能已经孵化了",
    FarmAccelerate_less: "加速道具不足",

    FarmProductSpeedUpRsp_Succeed: "翻一翻成功，精灵会更快孵化",
    FarmProductSpeedUpRsp_Finished: "精灵已经孵化了",
    FarmProductSpeedUpRsp_SlotTopLimit: "这个精灵蛋已经翻够了",
    FarmProductSpeedUpRsp_NotExist: "精灵蛋已经不在了",
    FarmProductSpeedUpRsp_already: "您已经翻过这个精灵蛋了",
    Farm_AutoSpeedAll_Self: "自己的精灵蛋要请别人来翻",
    Farm_AutoSpeedAll_None: "没有可以翻的精灵蛋",

    Farm_Pick_Tip0: "点击“一键收获”，把精灵带回家",
    Farm_Pick_Tip1: "点击“一键拾取”，捡走跑出来的精灵",
    FarmAutoPickUpReq_NoSprite: "现在没有精灵可以捡",
    FarmPickUpRsp_Succeed: "捡到精灵了",
    FarmPickUpRsp_NotExist: "精灵已经不在了",
    FarmPickUpRsp_SelfTopLimit: "今日捡精灵的次数已用完",
    FarmPickUpRsp_TargetTopLimit: "这里的精灵已经被捡完了",
    FarmPickUpRsp_Failed: "没有捡到精灵",

    FarmFriendListRsp_error: "暂时看不到好友的孵化基地",
    FarmRecodListRsp_error: "暂时看不到操作记录",
    FarmFollowRsp_Succeed: "关注成功",
    FarmFollowRsp_limit: "关注的孵化基地已达上限",
    Msg_FarmFollowRsp_AlreadyFollow: "您已经关注过了",
    Msg_FarmFollowRsp_Failed: "关注失败",
    FarmCancelFollowRsp_Succeed: "已取消关注",
    Msg_FarmCancelFollowRsp_NotFollow: "您还没有关注这个孵化基地",
    Msg_FarmCancelFollowRsp_Failed: "取消关注失败",
    FarmLikesRsp_Succeed: "点赞成功",
    Msg_FarmLikesRsp_AlreadyLikes: "您已经点过赞了",
    Msg_FarmLikesRsp_Failed: "点赞失败",

    Farm_Exchange_Less: "精灵不足",
    Farm_Exchange_Fail: "兑换失败",
    Msg_FarmBlackMarketBuyRsp_SellOut: "已经售罄",
    ReceiveFarmStoreReq_zero: "招财猫还没有收集到精灵",
    Msg_ReceiveFarmStoreRsp_Failed: "领取失败",
    Msg_ReceiveFarmStoreRsp_NotActive: "请先激活招财猫",
    Msg_FarmStoreBuyRsp_Succeed: "招财猫已激活",
    Msg_FarmStoreBuyRsp_Failed: "激活失败",

    Msg_FarmSkinChangeRsp_Succeed: "已更换基地皮肤",
    Msg_FarmSkinChangeRsp_Failed: "更换基地皮肤失败",
    Msg_FarmSkinChangeRsp_NotExist: "还没有拥有这款基地皮肤",
    Msg_FarmProductSkinChangeRsp_Succeed: "已更换精灵皮肤",
    Msg_FarmProductSkinChangeRsp_Failed: "更换精灵皮肤失败",
    Msg_FarmProductSkinChangeRsp_NotExist: "还没有拥有这款精灵皮肤",

    Msg_FarmChangeNameRsp_Faild: "不能使用这个名字",
    Msg_FarmChangeNameRsp_LengthInvalid: "名字的长度不合适",
  },
} satisfies Rows;
