/* The numbers are what rows, and partly the server's messages, hold: never renumber. */

export enum RewardType {
  /**
   * An enum that stands for a column gets `num` from `columnOf`, so a row that names no value
   * holds 0 there. In this enum 0 is a member like the others: an unset reward type can't be told
   * from RewardType_ItemType by its number.
   */
  RewardType_ItemType = 0,
  RewardType_BoxGroupType = 1,
  RewardType_BoxType = 2,
  RewardType_ShopRefreshCard = 3,
  RewardType_BagSpeedUp = 4,
  RewardType_RoleExp = 5,
  RewardType_RandomLegendCard = 6,
  RewardType_BattleMap = 7,
  RewardType_Emotion = 8,
  RewardType_SelectCardBySelf = 9,
  RewardType_AllianceMedal = 10,
  RewardType_DoubleScoreBuff = 11,
  RewardType_Farm_JiaSu = 12,
  RewardType_Farm_Skin = 13,
  RewardType_FarmProductSkin = 14,
  RewardType_CoreBoxType = 15,
  RewardType_Core = 16,
  RewardType_Title = 17,
  RewardType_Music = 18,
  RewardType_RandomGoldCore = 19,
  RewardType_AvatarFrame = 20,
  RewardType_SeasonScore = 21,
  RewardType_CardSkinType = 22,
  RewardType_Biochemical = 23,
  RewardType_StudyBoss = 24,
}

/**
 * Several names recur from RewardType with other numbers: Core is 6 here and 16 there,
 * CardSkinType 12 and 22, Biochemical 13 and 23. The distance of ten is no rule, as ItemType_Box
 * is 4 and RewardType_BoxType is 2, so going from one enum to the other takes a mapping by name.
 */
export enum ItemType {
  ItemType_Tower = 0,
  ItemType_GiftBag = 1,
  ItemType_Money = 2,
  ItemType_Other = 3,
  ItemType_Box = 4,
  ItemType_Item = 5,
  ItemType_Core = 6,
  ItemType_AccelerateHatch = 7,
  ItemType_FarmSkin = 8,
  ItemType_FarmSpiritSkin = 9,
  ItemType_Pet = 10,
  ItemType_HeadFrame = 11,
  ItemType_CardSkinType = 12,
  ItemType_Biochemical = 13,
  ItemType_AllianceStudyBoss = 14,
}

/** The order is a rank. */
export enum ItemQuality {
  /**
   * Qualities can therefore be compared with `<` and `>=`: "at least Violet" holds for 2 and 3.
   * There is no free number between two neighbours, so a quality in the middle would break either
   * the rank or the rows.
   */
  ItemQuality_White = 0,
  ItemQuality_Blue = 1,
  ItemQuality_Violet = 2,
  ItemQuality_Golden = 3,
}

/**
 * Normal is 0 and Elite 1 here, but 2 and 3 in BossLevelType. Once such a value is typed as a
 * plain number, the compiler accepts it for either enum.
 */
export enum EnemyType {
  EnemyType_Normal = 0,
  EnemyType_Elite = 1,
  EnemyType_Boss = 2,
  EnemyType_RaidBoss = 3,
}

/**
 * Hero is 0, so a condition like `if (type)` fails for a hero card just as for a missing type;
 * comparing with the member keeps the two apart.
 */
export enum CardType {
  CardType_Hero = 0,
  CardType_Lord = 1,
  CardType_Special = 2,
}

export enum CompoundType {
  CompoundType_SameAll = 0,
  CompoundType_SameCompoundLv = 1,
  CompoundType_SameCardID = 2,
  CompoundType_Copy = 3,
  CompoundType_Any = 4,
  CompoundType_Buff = 5,
  CompoundType_AddCompoudLv = 6,
  CompoundType_Switch = 7,
}

/**
 * Both numbers are taken, which leaves none for an unknown gender: an unset column reads as
 * Gender_Male.
 */
export enum Gender {
  Gender_Male = 0,
  Gender_Female = 1,
}

/**
 * Counts from 1, so the 0 of an unset column matches no member and `LegendGameTaskType[0]` is
 * undefined.
 */
export enum LegendGameTaskType {
  LegendGameTaskType_GetNormalCard = 1,
  LegendGameTaskType_GetRareCard = 2,
  LegendGameTaskType_GetEpicCard = 3,
  LegendGameTaskType_GetLegendCard = 4,
  LegendGameTaskType_GetCardNum = 5,
}

export enum RankFightType {
  RankFightType_Low = 0,
  RankFightType_Hight = 1,
}

/**
 * Shares words with other enums but not their numbers: ShieldOnce is 18 here and 10 in BuffType,
 * Freezing 16 and 17, and Summon is 7 here but 1 in LordSkillType. That Buff is 0 in both skill
 * enums doesn't make them interchangeable.
 */
export enum SkillType {
  SkillType_Buff = 0,
  SkillType_SingleAttack = 1,
  SkillType_RangeAttack = 2,
  SkillType_MultiAttack = 3,
  SkillType_AllAttack = 4,
  SkillType_Money = 5,
  SkillType_Resonance = 6,
  SkillType_Summon = 7,
  SkillType_ChangeCard = 8,
  SkillType_RandomTransform = 9,
  SkillType_ChangeWood = 10,
  SkillType_ExtraSummon = 11,
  SkillType_Awaken = 12,
  SkillType_SummonSlime = 13,
  SkillType_CriticalSummon = 14,
  SkillType_Sniping = 15,
  SkillType_Freezing = 16,
  SkillType_AddCompoundLvTransform = 17,
  SkillType_ShieldOnce = 18,
  SkillType_AddSpeedBuff = 19,
  SkillType_ReflectSkillType = 20,
  SkillType_PlaceOnGround = 21,
  SkillType_Burning = 22,
  SkillType_BlackHoleAbsorb = 23,
  SkillType_BlackHoleRelease = 24,
  SkillType_Swordkee = 25,
  SkillType_AddWalkSpeedBuff = 26,
  SkillType_SuperMode = 27,
  SkillType_AddFlameDamage = 28,
}

/**
 * An unset column reads as Forefront; there is no number for a skill that has no target.
 */
export enum SkillTarget {
  SkillTarget_Forefront = 0,
  SkillTarget_Random = 1,
  SkillTarget_InTurn = 2,
  SkillTarget_MaxHp = 3,
  SkillTarget_Alias = 4,
  SkillTarget_Self = 5,
  SkillTarget_Other = 6,
  SkillTarget_Enemy = 7,
}

/**
 * None stands last with 2, unlike in FloorBufferColor, where it is 0. An unset column thus reads
 * as Straight, and a skill without a trace has to carry the 2.
 */
export enum SkillTrace {
  SkillTrace_Straight = 0,
  SkillTrace_Curve = 1,
  SkillTrace_None = 2,
}

/**
 * The number of a lord's skill is no card attribute: PumpkinGrid is 4 here and 65 in
 * CardExtraAttrType.
 */
export enum LordSkillType {
  LordSkillType_Buff = 0,
  LordSkillType_Summon = 1,
  LordSkillType_Change = 2,
  LordSkillType_Shield = 3,
  LordSkillType_PumpkinGrid = 4,
  LordSkillType_Shockwave = 5,
}

/**
 * Numbered apart from BuffType: 1 is ShowBuffSpeed here and Poison there, 3 is ShowBuffCrit here
 * and AtkUp there. Getting from a buff to what is shown for it takes a mapping, not a cast.
 */
export enum BuffShowType {
  BuffShowType_ShowBuffNUll = 0,
  BuffShowType_ShowBuffSpeed = 1,
  BuffShowType_ShowBuffAtc = 2,
  BuffShowType_ShowBuffCrit = 3,
  BuffShowType_ShowBuffCritrate = 4,
}

/**
 * Digits in a name are not the value: BuffType_AtkUp50 is 20, whereas 50 is BuffType_AtkUpV8.
 * Variants of one name lie scattered as well, with Slow at 0, SlowV2 at 24 and SlowV3 at 46, so a
 * range of numbers doesn't pick out one sort of buff. As Slow is 0, an unset column reads as a
 * real buff.
 */
export enum BuffType {
  BuffType_Slow = 0,
  BuffType_Poison = 1,
  BuffType_AtkResonance = 2,
  BuffType_AtkUp = 3,
  BuffType_AtkDown = 4,
  BuffType_AtkSpeedUp = 5,
  BuffType_CriticalBoost = 6,
  BuffType_HorizontalSameAtkUp = 7,
  BuffType_VerticalSameAtkSpeedUp = 8,
  BuffType_Shield = 9,
  BuffType_ShieldOnce = 10,
  BuffType_SlowAll = 11,
  BuffType_CriticalRate = 12,
  BuffType_SpeedUpGift = 13,
  BuffType_LordAtkUp = 14,
  BuffType_CriticalRateV2 = 15,
  BuffType_AtkExtra = 16,
  BuffType_Freezing = 17,
  BuffType_AtkUpSameLv = 18,
  BuffType_SpeedUp10 = 19,
  BuffType_AtkUp50 = 20,
  BuffType_BreakSheildAtkSpeedUp = 21,
  BuffType_AtkSpeedUpV2 = 22,
  BuffType_AtkSpeedDownV2 = 23,
  BuffType_SlowV2 = 24,
  BuffType_PoisonInPond = 25,
  /**
   * The Grid and Passive members have no fixed distance: AtkSpeedUp goes from 26 to 29, but AtkUp
   * from 27 to 31 and CriticalRate from 28 to 32, because PassiveCriticalAtkUp (30) has no Grid
   * form.
   */
  BuffType_GridAtkSpeedUp = 26,
  BuffType_GridAtkUp = 27,
  BuffType_GridCriticalRate = 28,
  BuffType_PassiveAtkSpeedUp = 29,
  BuffType_PassiveCriticalAtkUp = 30,
  BuffType_PassiveAtkUp = 31,
  BuffType_PassiveCriticalRate = 32,
  /**
   * The versions V3 to V8 of AtkUp are 33, 35, 43, 48, 49 and 50, so a version can't be computed
   * from the number.
   */
  BuffType_AtkUpV3 = 33,
  BuffType_ShieldV2 = 34,
  BuffType_AtkUpV4 = 35,
  BuffType_AtkDownV4 = 36,
  BuffType_CoopAtkUpV4 = 37,
  BuffType_AtkUpX2Star = 38,
  BuffType_SplashAttack = 39,
  BuffType_FireBoltBurning = 40,
  BuffType_ShockwaveFire = 41,
  BuffType_ShockwaveAttack = 42,
  BuffType_AtkUpV5 = 43,
  BuffType_SwordkeeAtkUp = 44,
  BuffType_SwordkeeSleep = 45,
  BuffType_SlowV3 = 46,
  BuffType_WalkSpeedUp = 47,
  BuffType_AtkUpV6 = 48,
  BuffType_AtkUpV7 = 49,
  BuffType_AtkUpV8 = 50,
}

/**
 * Here 0 is None, so an unset column means no colour. That shifts the colours against ItemQuality:
 * White is 1 and Blue 3 here, 0 and 1 there.
 */
export enum FloorBufferColor {
  FloorBufferColor_None = 0,
  FloorBufferColor_White = 1,
  FloorBufferColor_Red = 2,
  FloorBufferColor_Blue = 3,
}

export enum ServerFlag {
  ServerFlag_Normal = 0,
  ServerFlag_New = 1,
  ServerFlag_Last = 2,
}

export enum EffectType {
  EffectType_SkeletonData = 0,
  EffectType_AnimationClip = 1,
  EffectType_SpriteFrame = 2,
}

/**
 * The members 4 to 7 repeat 0 to 3 without Calc, so AddPercentValueCalc (1) plus 4 gives
 * AddPercentValue (5). The Time members turn this round: the plain ones are 8 and 9, those with
 * Calc 10 and 11. Code that steps from one form to the other has to treat these groups separately,
 * and BaseValuePower (12) has no counterpart at all.
 */
export enum CardAttrValueType {
  CardAttrValueType_AddFixedValueCalc = 0,
  CardAttrValueType_AddPercentValueCalc = 1,
  CardAttrValueType_SubFixedValueCalc = 2,
  CardAttrValueType_SubPercentValueCalc = 3,
  CardAttrValueType_AddFixedValue = 4,
  CardAttrValueType_AddPercentValue = 5,
  CardAttrValueType_SubFixedValue = 6,
  CardAttrValueType_SubPercentValue = 7,
  CardAttrValueType_AddFixedValueTime = 8,
  CardAttrValueType_SubFixedValueTime = 9,
  CardAttrValueType_AddFixedValueTimeCalc = 10,
  CardAttrValueType_SubFixedValueTimeCalc = 11,
  CardAttrValueType_BaseValuePower = 12,
}

/**
 * As Free is 0, a missing value reads as Free and not as Normal, which is 1.
 */
export enum PullCardType {
  PullCardType_Free = 0,
  PullCardType_Normal = 1,
  PullCardType_HighClass = 2,
  PullCardType_Honour = 3,
}

/**
 * PlusOrMultiply and MinusOrDivide each cover two operations; the number alone doesn't say which
 * of the two applies.
 */
export enum SkillLvUpType {
  SkillLvUpType_PlusOrMultiply = 0,
  SkillLvUpType_MinusOrDivide = 1,
  SkillLvUpType_Power = 2,
}

/** Continues the basic kinds of card attributes, 1 to 3. */
export enum CardExtraAttrType {
  /**
   * Each number from 4 to 92 names one member. Below that a lookup fails, as
   * `CardExtraAttrType[3]` is undefined, so code that handles both sorts has to treat 1 to 3 by
   * themselves.
   */
  CardExtraAttrType_BossDamage = 4,
  CardExtraAttrType_MerchantSilverOutput = 5,
  CardExtraAttrType_SLowDown = 6,
  CardExtraAttrType_ResonanceCount = 7,
  CardExtraAttrType_DartlikeWeaponDamage = 8,
  CardExtraAttrType_AtkSpdHalo = 9,
  CardExtraAttrType_GeneratorSilver = 10,
  CardExtraAttrType_GeneratorSilverTime = 11,
  /**
   * Stands apart from SLowDown (6), although other times directly follow their effect, such as
   * GeneratorSilverTime (11) after GeneratorSilver (10). Adding 1 to an effect is therefore no way
   * to find its time.
   */
  CardExtraAttrType_SLowDownTime = 12,
  CardExtraAttrType_DamageUp = 13,
  CardExtraAttrType_DamageDown = 14,
  CardExtraAttrType_DamagePerSeconds = 15,
  CardExtraAttrType_SLowDownDamageUp = 16,
  CardExtraAttrType_RandomDamage = 17,
  CardExtraAttrType_PoisonDamage = 18,
  CardExtraAttrType_PoisonDamageTime = 19,
  CardExtraAttrType_PoisonedEnemyExtraDamage = 20,
  CardExtraAttrType_BrustAtkSpd = 21,
  CardExtraAttrType_BrustAtkSpdTime = 22,
  CardExtraAttrType_AtkSpdBuff = 23,
  CardExtraAttrType_TransformTime = 24,
  CardExtraAttrType_CriticalRate = 25,
  CardExtraAttrType_SlimeKingAwakenRate = 26,
  CardExtraAttrType_RowBingo = 27,
  CardExtraAttrType_ColumnBingo = 28,
  CardExtraAttrType_ChangeSummon = 29,
  CardExtraAttrType_DevilAtkUp = 30,
  CardExtraAttrType_DevilAtkUpTime = 31,
  CardExtraAttrType_DevilSummonRate = 32,
  CardExtraAttrType_DevilShieldTime = 33,
  CardExtraAttrType_DevilSkillCoolDown = 34,
  CardExtraAttrType_GroupSlowDown = 35,
  CardExtraAttrType_GroupSlowDownTime = 36,
  CardExtraAttrType_CritRateUp = 37,
  CardExtraAttrType_PopeCritUp = 38,
  CardExtraAttrType_PopeCritRateUp = 39,
  CardExtraAttrType_IdolAtkUp = 40,
  CardExtraAttrType_ReduceManaCost = 41,
  CardExtraAttrType_AddTwoLevelsRate = 42,
  CardExtraAttrType_SnipeFailRate = 43,
  CardExtraAttrType_SameLevelDamageUp = 44,
  CardExtraAttrType_BurstLevel = 45,
  CardExtraAttrType_Per10LevelAttackSpdUp = 46,
  CardExtraAttrType_Level50DamageUp = 47,
  CardExtraAttrType_AwakenRate = 48,
  CardExtraAttrType_AwakenAttackSpd = 49,
  CardExtraAttrType_MagicCubeTransformTime = 50,
  CardExtraAttrType_ShieldNum = 51,
  CardExtraAttrType_ShieldAtkSpdUp = 52,
  CardExtraAttrType_ShieldTime = 53,
  CardExtraAttrType_BurstSwordExtraDamage = 54,
  CardExtraAttrType_SilverExchangeDamage = 55,
  CardExtraAttrType_AtkSpeedDown = 56,
  CardExtraAttrType_PvpSpeedDownEffect = 57,
  CardExtraAttrType_PveSpeedUpEffect = 58,
  CardExtraAttrType_MiriamDamageUp = 59,
  CardExtraAttrType_MiriamSLowDown = 60,
  CardExtraAttrType_MiriamSLowDownTime = 61,
  CardExtraAttrType_PoisonBondRate = 62,
  /**
   * Here the time precedes the damage, 63 and 64, the reverse of PoisonDamage (18) and
   * PoisonDamageTime (19).
   */
  CardExtraAttrType_PoisonForgeTime = 63,
  CardExtraAttrType_PoisonForgeDamage = 64,
  CardExtraAttrType_PumpkinGrid = 65,
  CardExtraAttrType_PumpkinAtkSpdBuff = 66,
  CardExtraAttrType_PumpkinTime = 67,
  CardExtraAttrType_Pumpkin = 68,
  CardExtraAttrType_PumpkinCritRateUplAtkUp = 69,
  CardExtraAttrType_LiliaierDamageUp = 70,
  CardExtraAttrType_CommonLevelDamageUp = 71,
  CardExtraAttrType_CommonLevelDamageDown = 72,
  /**
   * Attributes with a 2 at the end have numbers far from their namesakes: BurstLevel is 45 and
   * BurstLevel2 is 73, ResonanceCount is 7 and ResonanceCount2 is 92. Whoever wants both has to
   * look up both.
   */
  CardExtraAttrType_BurstLevel2 = 73,
  CardExtraAttrType_Level50DamageUp2 = 74,
  CardExtraAttrType_DamageTimes = 75,
  CardExtraAttrType_AbsorbRate = 76,
  CardExtraAttrType_AbsorbLimit = 77,
  CardExtraAttrType_CooperationProduceCoin = 78,
  CardExtraAttrType_ShockWaveDamage = 79,
  CardExtraAttrType_SleepTime = 80,
  CardExtraAttrType_CooperationDamageUp = 81,
  CardExtraAttrType_ChangeDamageUp = 82,
  CardExtraAttrType_PvpSpeedUp = 83,
  CardExtraAttrType_SpeedUpDownTime = 84,
  CardExtraAttrType_PveSpeedDown = 85,
  CardExtraAttrType_IceResult = 86,
  CardExtraAttrType_EverySecondDamage = 87,
  CardExtraAttrType_SuperModeCountDown = 88,
  CardExtraAttrType_SuperModeDamageAdd = 89,
  CardExtraAttrType_VarkelFireSea = 90,
  CardExtraAttrType_BurstSwordExtraDamage2 = 91,
  CardExtraAttrType_ResonanceCount2 = 92,
}

export enum BoxRewardType {
  BoxRewardType_Normal = 0,
  BoxRewardType_DoubleChoose = 1,
  BoxRewardType_RandomOne = 2,
}

export enum CardPoolType {
  CardPoolType_Normal = 0,
  CardPoolType_Legend = 1,
  CardPoolType_Rookie = 2,
  CardPoolType_RookieFinal = 3,
}

/**
 * The letters follow the numbers, A to D for 0 to 3, and BoxA is also what an unset column reads
 * as.
 */
export enum RankBoxType {
  RankBoxType_BoxA = 0,
  RankBoxType_BoxB = 1,
  RankBoxType_BoxC = 2,
  RankBoxType_BoxD = 3,
}

/**
 * An unset column reads as NoneRuler, so a row has to name 1 or 2 to get FloorInteger or
 * FixedTwoDecimals.
 */
export enum CardAttrFinalValueType {
  CardAttrFinalValueType_NoneRuler = 0,
  CardAttrFinalValueType_FloorInteger = 1,
  CardAttrFinalValueType_FixedTwoDecimals = 2,
}

/**
 * The order within the pairs varies: Increase has the odd number for card level (1) and quality
 * (3), but Decrease has it for the athletics level (5). The direction can't be read from odd or
 * even.
 */
export enum SortType {
  SortType_CardLevelIncrease = 1,
  SortType_CardLevelDecrease = 2,
  SortType_CardQualityIncrease = 3,
  SortType_CardQualityDecrease = 4,
  SortType_AthleticsLevelDecrease = 5,
  SortType_AthleticsLevelIncrease = 6,
  /**
   * One past the last order: a loop that starts at 1 and stops before EndMark meets the six orders
   * 1 to 6.
   */
  SortType_EndMark = 7,
}

/**
 * FightCount is 0, so a task whose row leaves the column unset reads as one that counts fights,
 * not as one without a goal.
 */
export enum TaskFinishType {
  TaskFinishType_FightCount = 0,
  TaskFinishType_FightWinCount = 1,
  TaskFinishType_TeamworkCount = 2,
  TaskFinishType_CallCardCount = 3,
  TaskFinishType_AddCardCount = 4,
  TaskFinishType_OpenBoxCount = 5,
  TaskFinishType_UseDevilSkillCount = 6,
  TaskFinishType_LeagueOfferCardCount = 7,
  TaskFinishType_LeagueAskCardCount = 8,
  TaskFinishType_LeagueAskQualityCount = 9,
  TaskFinishType_OpenRainbowTask = 10,
  TaskFinishType_TeamworkWave = 11,
  TaskFinishType_SummonStarLvHeroCount = 12,
  TaskFinishType_BossKillCount = 13,
  TaskFinishType_MonsterKillCount = 14,
  TaskFinishType_RoleLevelStatistics = 15,
  TaskFinishType_HistoryRankGradeStatistics = 16,
  TaskFinishType_CardLevelNumberStatistics = 17,
  TaskFinishType_FriendOrAlliancePVPCount = 18,
  TaskFinishType_FriendOrAlliancePVECount = 19,
  TaskFinishType_RechargeCount = 20,
  TaskFinishType_ShopBuySpecialGoodsCount = 21,
  TaskFinishType_StrengthTimes = 22,
  TaskFinishType_AllianceDonateTimes = 23,
  TaskFinishType_FarmStrokeEgg = 24,
  TaskFinishType_FarmPickUpWizard = 25,
  TaskFinishType_AllianceHotspringAction = 26,
  /**
   * Not to be mixed up with RechargeCount (20): how often and how much are two kinds of progress,
   * and a target for one makes no sense for the other.
   */
  TaskFinishType_RechargeAmount = 27,
  TaskFinishType_FarmHatchCount = 28,
  TaskFinishType_JoinAllianceCount = 29,
  TaskFinishType_CardLvUpCount = 30,
  TaskFinishType_DailyTaskCount = 31,
  TaskFinishType_WatchFightCount = 32,
  TaskFinishType_RefreshShopDailySpecialGoodCount = 33,
  TaskFinishType_AddGameFriendCount = 34,
  TaskFinishType_AddTalentCount = 35,
  /**
   * A kind of its own beside FriendOrAlliancePVPCount (18), however alike the names are; the same
   * goes for the next member and FriendOrAlliancePVECount (19). Progress kept under one number
   * doesn't count for the other.
   */
  TaskFinishType_FriendorAllianceMemFightCount = 36,
  TaskFinishType_FriendorAllianceMemCooperCount = 37,
  TaskFinishType_ChapterFightCount = 38,
  TaskFinishType_ActivateHeroJijieJiban = 39,
  TaskFinishType_LegendCardCount = 40,
  TaskFinishType_ChallengeBossCount = 41,
  TaskFinishType_HeroZhaoHuanChouKa = 42,
  TaskFinishType_SpecifyWavePveCount = 43,
}

/**
 * Normal is 1 here, so the 0 of an unset column is no robot type and doesn't fall back to the
 * normal one.
 */
export enum RobotType {
  RobotType_Normal = 1,
  RobotType_LoseStreak = 2,
  RobotType_Rookie = 3,
  RobotType_Training = 4,
  RobotType_Challenge = 5,
  RobotType_Cooperation = 6,
  RobotType_Chapterpass = 7,
  RobotType_DelegateEmployed = 8,
  RobotType_ArenaContest = 9,
}

/** Where a build is distributed. Two channels go by two spellings. */
export enum ChannelType {
  ChannelType_None = 0,
  ChannelType_WechatGame = 1,
  ChannelType_WechatGame_Quill = 2,
  ChannelType_Tencent_youxuan = 3,
  ChannelType_TikTok = 4,
  ChannelType_WhiteList = 5,
  ChannelType_Shouq = 6,
  ChannelType_KS = 7,
  /**
   * The numbers jump from 7 to 9: `ChannelType[8]` is undefined, and a walk from 0 to 16 has to
   * allow for that.
   */
  ChannelType_HOLTAPP = 9,
  ChannelType_MorrowAndroid = 10,
  ChannelType_TARN = 11,
  ChannelType_VELK = 12,
  /**
   * Both spellings are one number and compare as equal, so in a `switch` the second of two such
   * cases would never be reached. The lookup from number to name gives the spelling assigned last:
   * `ChannelType[11]` is "ChannelType_Tarn" and `ChannelType[12]` is "ChannelType_Velk".
   */
  ChannelType_Tarn = ChannelType_TARN,
  ChannelType_Velk = ChannelType_VELK,
  ChannelType_TarnWechat = 13,
  ChannelType_TarnGeneral = 14,
  ChannelType_TarnTest = 15,
  ChannelType_Tarn1ZheTest = 16,
}

export enum GuideType {
  GuideType_Trunk = 0,
  GuideType_Branch = 1,
  GuideType_Teacher = 2,
}

export enum GuideScene {
  GuideScene_MainScene = 0,
  GuideScene_FightScene = 1,
}

export enum GiftBagAwardType {
  GiftBagAwardType_GetAllAward = 0,
  GiftBagAwardType_RandomAward = 1,
}

/**
 * Some names recur in RechargeGoodsType, but at no constant distance: TreasureGiftPackage,
 * FlyKnife and RedEnvelope are 6, 7 and 8 here and 52, 53 and 54 there, 46 apart, while
 * MastersGiftPackage is 5 and 50, only 45 apart. Adding an offset would give the wrong goods for
 * one of them.
 */
export enum GiftBagType {
  GiftBagType_EveryDayGiftBag = 0,
  GiftBagType_WeekengGifgBag = 1,
  GiftBagType_EXBagGiftBag = 2,
  GiftBagType_HeroGiftBag = 3,
  GiftBagType_RankGiftBag = 4,
  GiftBagType_MastersGiftPackage = 5,
  GiftBagType_TreasureGiftPackage = 6,
  GiftBagType_FlyKnife = 7,
  GiftBagType_RedEnvelope = 8,
}

export enum OffsetType {
  OffsetType_Top = 0,
  OffsetType_Bottom = 1,
  OffsetType_Absolute = 2,
}

export enum SoundType {
  SoundType_BGM = 0,
  SoundType_SE = 1,
  SoundType_VOICE = 2,
}

/**
 * In a condition these numbers behave like booleans, yet BoolType_True is 1 and not identical to
 * `true`. An unset column reads as False.
 */
export enum BoolType {
  BoolType_False = 0,
  BoolType_True = 1,
}

export enum TalentType {
  TalentType_Status = 0,
  TalentType_Special = 1,
  TalentType_Globle = 2,
}

/** A smaller number is a higher position. */
export enum AlliancePositionType {
  /**
   * "At least Senior" is therefore `<= 3`, which 1, 2 and 3 pass. So does 0, which is no position,
   * and a missing one has to be ruled out before comparing.
   */
  AlliancePositionType_Leader = 1,
  AlliancePositionType_DeputyLeader = 2,
  AlliancePositionType_Senior = 3,
  AlliancePositionType_Member = 4,
}

/**
 * An unset column reads as ManaLimit, so having no challenge can't be expressed by this number
 * alone.
 */
export enum ChallengeType {
  ChallengeType_ManaLimit = 0,
  ChallengeType_ForbidSpecifiedQualityCard = 1,
  ChallengeType_OutSpecifiedCard = 2,
  ChallengeType_ManaDouble = 3,
  ChallengeType_OutSpecifiedLord = 4,
}

/**
 * Like-named members elsewhere have other numbers: GrowFund is 7 here, 6 in OpenFunctionName and 1
 * in LimitActivityID. Counting starts at 1, so 0 names no goods.
 */
export enum RechargeGoodsType {
  RechargeGoodsType_ShopDiamond = 1,
  RechargeGoodsType_DailyGiftBag = 2,
  RechargeGoodsType_WeekengGifgBag = 3,
  RechargeGoodsType_DiscountGiftBag = 4,
  RechargeGoodsType_RookieGiftBag = 5,
  RechargeGoodsType_DemonPass = 6,
  RechargeGoodsType_GrowFund = 7,
  RechargeGoodsType_OneYuanToBuy = 8,
  RechargeGoodsType_EveryDiscountsGiftBag = 9,
  RechargeGoodsType_MonthCard = 10,
  RechargeGoodsType_AdvertCard = 11,
  RechargeGoodsType_WeekCard = 12,
  RechargeGoodsType_OverBagGift = 13,
  RechargeGoodsType_PickedGiftBag = 14,
  RechargeGoodsType_SpecialRateActivity = 15,
  RechargeGoodsType_OptionalBox = 16,
  RechargeGoodsType_RookieBoxGift = 17,
  RechargeGoodsType_FirstRechargeLoginReward = 18,
  RechargeGoodsType_ShopFixedCash = 19,
  RechargeGoodsType_SevenDayValuePack = 20,
  RechargeGoodsType_LifelongCard = 21,
  RechargeGoodsType_ShenHaoGift = 22,
  /**
   * The numbers jump from 22 to 25: `RechargeGoodsType[23]` and `RechargeGoodsType[24]` are
   * undefined, and a walk from 1 to 55 has to pass over them.
   */
  RechargeGoodsType_RookieBoxStagePack = 25,
  RechargeGoodsType_StarSeniorVip = 26,
  RechargeGoodsType_WeeklyGiftBag = 27,
  RechargeGoodsType_HeroGift = 28,
  RechargeGoodsType_WeeklyOptionalBox = 29,
  RechargeGoodsType_FarmBlackMarket = 30,
  RechargeGoodsType_SummonGift = 31,
  RechargeGoodsType_FarmStore = 32,
  RechargeGoodsType_HeroGiftSkynet = 33,
  RechargeGoodsType_BattleMap = 34,
  RechargeGoodsType_Treasure = 35,
  RechargeGoodsType_HotspringTicket = 36,
  RechargeGoodsType_HeroGiftEneryBox = 37,
  RechargeGoodsType_Music = 38,
  RechargeGoodsType_SpringFestDouble = 39,
  RechargeGoodsType_SpringFestDoubleUnlockAll = 40,
  RechargeGoodsType_HighGrowFund = 41,
  RechargeGoodsType_AdCoupon = 42,
  RechargeGoodsType_FisrtRechargeBuyCard = 43,
  RechargeGoodsType_Pet = 44,
  RechargeGoodsType_CardLvGift = 45,
  RechargeGoodsType_SeasonGift = 46,
  RechargeGoodsType_VocherGift = 47,
  RechargeGoodsType_SpecificHeroGift = 48,
  RechargeGoodsType_RankGift = 49,
  RechargeGoodsType_MastersGiftPackage = 50,
  RechargeGoodsType_CooperationFund = 51,
  RechargeGoodsType_TreasureGiftPackage = 52,
  RechargeGoodsType_FlyKnife = 53,
  RechargeGoodsType_RedEnvelope = 54,
  RechargeGoodsType_LimitedTime = 55,
}

/**
 * Not the numbers of OpenFunctionName, even where the names agree: 15 is LuckySupply here but
 * SpringFestivalSignIn there, and LuckySupply is 19 there.
 */
export enum AdvertPosType {
  AdvertPosType_RefreshEveryDaySpecialOfferShop = 1,
  AdvertPosType_DevilBox = 2,
  AdvertPosType_ResetEveryDayTask = 3,
  AdvertPosType_RefreshRainbowTask = 4,
  AdvertPosType_ChangeEveryDayTask = 5,
  AdvertPosType_CooperationAddCount = 6,
  AdvertPosType_AccelerateOpenBox = 7,
  AdvertPosType_ChangeEveryDayGiftBag = 8,
  AdvertPosType_ChallengeResurgence = 9,
  AdvertPosType_ResumeSeasonScore = 10,
  AdvertPosType_AddBoxSpeedUpTime = 11,
  AdvertPosType_HeroLoadADGetAward = 12,
  AdvertPosType_SpringFestivalSignIn = 13,
  AdvertPosType_PickedGiftBagAdFresh = 14,
  AdvertPosType_LuckySupply = 15,
  AdvertPosType_TaskEveryDayGift = 16,
  AdvertPosType_Alliance_Support = 17,
  AdvertPosType_WuYiActivity = 18,
}

/**
 * The 0 of an unset column names neither kind of jump.
 */
export enum AdvertPosJumpType {
  AdvertPosJumpType_JumpMainScene = 1,
  AdvertPosJumpType_JumpPoplayer = 2,
}

/**
 * Has a member for 0, unlike LimitActivityID: a row that names no function reads as NoneFunName,
 * and each number from 1 to 60 names a function.
 */
export enum OpenFunctionName {
  OpenFunctionName_NoneFunName = 0,
  OpenFunctionName_SevenSignIn = 1,
  OpenFunctionName_CooperationModel = 2,
  OpenFunctionName_RookieGiftBag = 3,
  OpenFunctionName_GiftBag = 4,
  OpenFunctionName_MainPageUnlockBox = 5,
  OpenFunctionName_GrowFund = 6,
  OpenFunctionName_EveryDayInviteFriend = 7,
  OpenFunctionName_OneYuanToBuy = 8,
  OpenFunctionName_EveryDayDiscountsGiftBag = 9,
  OpenFunctionName_WeekMonthPass = 10,
  OpenFunctionName_HeroLoad = 11,
  OpenFunctionName_UnpackRebate = 12,
  OpenFunctionName_QuestionnaireSurvey = 13,
  OpenFunctionName_DoubleEnergy = 14,
  OpenFunctionName_SpringFestivalSignIn = 15,
  OpenFunctionName_TextEmotionChat = 16,
  OpenFunctionName_ShareCardOfChat = 17,
  OpenFunctionName_PickedGiftBag = 18,
  OpenFunctionName_LuckySupply = 19,
  OpenFunctionName_SevenADvert = 20,
  OpenFunctionName_TaskEvery = 21,
  OpenFunctionName_SeasonSign = 22,
  OpenFunctionName_InviteFriend = 23,
  OpenFunctionName_SevenDayValuePack = 24,
  OpenFunctionName_CumulativeGift = 25,
  OpenFunctionName_LongLifeCard = 26,
  OpenFunctionName_ChallengeBossShop = 27,
  /**
   * The 25 is part of the name; the value is 28, and 25 is CumulativeGift.
   */
  OpenFunctionName_SpecialRate25Activity = 28,
  OpenFunctionName_WorldBossOpen = 29,
  OpenFunctionName_DiamondLottery = 30,
  OpenFunctionName_RaidPveBoss = 31,
  OpenFunctionName_CoreUpgrade = 32,
  OpenFunctionName_FightCardAttrTips = 33,
  OpenFunctionName_StarVip_Activity = 34,
  OpenFunctionName_StarVip_SummonCard = 35,
  OpenFunctionName_NewShopPage1 = 36,
  OpenFunctionName_HeroIllustrate = 37,
  OpenFunctionName_Farm = 38,
  OpenFunctionName_NewCuston = 39,
  OpenFunctionName_NewPlayerAIGuide = 40,
  OpenFunctionName_BattleLive = 41,
  OpenFunctionName_Achievement = 42,
  OpenFunctionName_ChapterPass = 43,
  OpenFunctionName_PeakMatch = 44,
  OpenFunctionName_RankList = 45,
  OpenFunctionName_ChangeCard = 46,
  OpenFunctionName_Arenacontest = 47,
  OpenFunctionName_SpreadCard = 48,
  OpenFunctionName_CardLvGift = 49,
  OpenFunctionName_SeasonGift = 50,
  OpenFunctionName_DaTaoSha = 51,
  OpenFunctionName_ChallengeActivity = 52,
  OpenFunctionName_CooperationFund = 53,
  OpenFunctionName_TreasureDraw = 54,
  OpenFunctionName_FlyKnife = 55,
  OpenFunctionName_CumulativeRecharge = 56,
  OpenFunctionName_Biochemical = 57,
  OpenFunctionName_BiochemicalLottery = 58,
  OpenFunctionName_RedEnvelope = 59,
  OpenFunctionName_TimeGift = 60,
}

export enum OpenFunctionType {
  OpenFunctionType_SeasonLevel = 1,
  OpenFunctionType_SeasonScore = 2,
  OpenFunctionType_RoleLevel = 3,
}

export enum SharedType {
  SharedType_PullCard = 1,
  SharedType_PVP = 2,
  SharedType_PVE = 3,
  SharedType_EveryDayInviteFriend = 4,
  SharedType_FriendInvite = 5,
  SharedType_RankingList = 6,
}

/**
 * Numbered on its own, although many names recur in OpenFunctionName: DiamondLottery is 4 here and
 * 30 there, RaidPveBoss 11 and 31, TreasureDraw 14 and 54. An id used in the wrong enum still
 * finds a member: 4 there is GiftBag.
 */
export enum LimitActivityID {
  LimitActivityID_GrowFund = 1,
  LimitActivityID_MonthAndWeekCard = 2,
  LimitActivityID_UnpackRebate = 3,
  LimitActivityID_DiamondLottery = 4,
  LimitActivityID_StarVip = 5,
  LimitActivityID_SevenDayValuePack = 6,
  LimitActivityID_PhoneNumber = 7,
  LimitActivityID_InvitePve = 8,
  LimitActivityID_WorldBoss = 9,
  LimitActivityID_SeasonGift = 10,
  LimitActivityID_RaidPveBoss = 11,
  LimitActivityID_LegendGame = 12,
  LimitActivityID_CoopFund = 13,
  LimitActivityID_TreasureDraw = 14,
  LimitActivityID_CumulativeRecharge = 15,
  LimitActivityID_SpecialTraining = 16,
  LimitActivityID_RedEnvelope = 17,
}

export enum TimeType {
  TimeType_FixedTime = 1,
  TimeType_ServiceOpeningTime = 2,
  TimeType_CreateRoleTime = 3,
}

/**
 * LifelongPass is 4 here, while LifelongCard is 21 in RechargeGoodsType; a number from one enum
 * doesn't fit the other.
 */
export enum MembershipCardType {
  MembershipCardType_MonthlyPass = 1,
  MembershipCardType_AdvertWeeklyPass = 2,
  MembershipCardType_SpecialWeeklyPass = 3,
  MembershipCardType_LifelongPass = 4,
}

/**
 * Two members are of the Filling sort, so code that treats them alike has to test for 3 and 4.
 */
export enum QuestionnaireType {
  QuestionnaireType_SingleSelect = 1,
  QuestionnaireType_MultiSelect = 2,
  QuestionnaireType_Filling = 3,
  QuestionnaireType_MustFilling = 4,
}

/**
 * Both members have the same numbers in LimitedTimeGiftType, which goes on from 2; those further
 * numbers have no member here.
 */
export enum OverBagGiftType {
  OverBagGiftType_RoleLvEnough = 0,
  OverBagGiftType_RankScoreEnough = 1,
}

/**
 * Normal is 1 here but 0 in CardPoolType: an unset column matches no pool in this enum, yet reads
 * as the normal one in that.
 */
export enum SummonPoolType {
  SummonPoolType_Normal = 1,
  SummonPoolType_Assure = 2,
}

export enum OptionalBoxRefreshType {
  OptionalBoxRefreshType_Normal = 0,
  OptionalBoxRefreshType_WeeklyFixed = 1,
}

export enum CardJobType {
  CardJobType_JobAttackType = 1,
  CardJobType_JobAUXType = 2,
}

export enum RobotEmojiType {
  RobotEmojiType_FightStart = 1,
  RobotEmojiType_FightStartFromSecondWave = 2,
  RobotEmojiType_EmojiRsp = 3,
  RobotEmojiType_Timing = 4,
  RobotEmojiType_DropBlood = 5,
  /**
   * From here on the level in the name is the value plus 2: 6 is Lv4 and 9 is Lv7.
   */
  RobotEmojiType_ThereCompoundLv4 = 6,
  RobotEmojiType_ThereCompoundLv5 = 7,
  RobotEmojiType_ThereCompoundLv6 = 8,
  RobotEmojiType_ThereCompoundLv7 = 9,
}

/**
 * The colours lie three above their ItemQuality: White is 3 instead of 0, Blue 4 instead of 1, and
 * Purple is 5 where Violet is 2. The first two members have no quality, so subtracting 3 works
 * from WhiteDonate on only.
 */
export enum AllianceDonateType {
  AllianceDonateType_DiamondDonate = 1,
  AllianceDonateType_AdvDonate = 2,
  AllianceDonateType_WhiteDonate = 3,
  AllianceDonateType_BlueDonate = 4,
  AllianceDonateType_PurpleDonate = 5,
}

/**
 * Ordered unlike AllianceDonateType: the advert is 2 in both, but the diamond is 3 here and 1
 * there.
 */
export enum AllianceMedalSource {
  AllianceMedalSource_PvePvpWin = 1,
  AllianceMedalSource_AdvSource = 2,
  AllianceMedalSource_DiamondSource = 3,
  AllianceMedalSource_DonateCardSource = 4,
}

export enum WorldBossBoxType {
  WorldBossBoxType_DefaultBox = 1,
  WorldBossBoxType_KillBossBox = 2,
}

/**
 * Counts from 1, so an unset column matches no level, not even Rookie.
 */
export enum BossLevelType {
  BossLevelType_Rookie = 1,
  BossLevelType_Normal = 2,
  BossLevelType_Elite = 3,
  BossLevelType_Nightmare = 4,
  BossLevelType_Hell = 5,
}

/**
 * An unset column reads as Currency; goods that go through a recharge have to carry the 1.
 */
export enum PurchaseType {
  PurchaseType_Currency = 0,
  PurchaseType_Recharge = 1,
}

/**
 * An unset column reads as NoRefresh, so a daily refresh takes an explicit 1.
 */
export enum RefreshType {
  RefreshType_NoRefresh = 0,
  RefreshType_Daily = 1,
}

/**
 * HelpTitleName has the same four names at 12, 13, 14 and 16. Adding 11 fits the first three, but
 * turns EnergyBox (4) into 15, which is Chapter.
 */
export enum HeroGiftType {
  HeroGiftType_Prometheus = 1,
  HeroGiftType_Skynet = 2,
  HeroGiftType_Treasure = 3,
  HeroGiftType_EnergyBox = 4,
}

/**
 * 0 is a title of its own, AllianceHelp, and so no sign that a title is missing.
 */
export enum HelpTitleName {
  HelpTitleName_AllianceHelp = 0,
  HelpTitleName_Alliance_Shop = 1,
  HelpTitleName_Alliance_Box = 2,
  HelpTitleName_HeZuo = 3,
  HelpTitleName_WorldBoss = 4,
  HelpTitleName_CollectCore = 5,
  HelpTitleName_PveBoss = 6,
  HelpTitleName_ActStarVip = 7,
  HelpTitleName_Farmer = 8,
  HelpTitleName_BattleMap = 9,
  HelpTitleName_BattleMapList = 10,
  HelpTitleName_Hotspring = 11,
  HelpTitleName_Prometheus = 12,
  HelpTitleName_Skynet = 13,
  HelpTitleName_Treasure = 14,
  HelpTitleName_Chapter = 15,
  HelpTitleName_EnergyBox = 16,
  HelpTitleName_PeakMatch = 17,
  HelpTitleName_ChangeCardMatch = 18,
  HelpTitleName_Decklayer_MusicList = 19,
  HelpTitleName_Arenacontest = 20,
  HelpTitleName_DaTaoSha = 21,
  HelpTitleName_PVEGaoJI = 22,
  HelpTitleName_LegendGame = 23,
  HelpTitleName_TreasureDraw = 24,
  HelpTitleName_RedEnvelope = 25,
  HelpTitleName_AllianceStudy = 26,
}

export enum AchievementType {
  AchievementType_PvpWinCount = 1,
  AchievementType_RoleLevel = 2,
  AchievementType_FarmCollect = 3,
  AchievementType_TaoShaTop1Count = 4,
}

export enum ChapterPassType {
  ChapterPassType_NormalPassType = 1,
  ChapterPassType_BossPassType = 2,
  ChapterPassType_SpecalPassType = 3,
}

export enum VisitType {
  VisitType_DailyVisit = 0,
  VisitType_TotalVisit = 1,
}

export enum RoleTitleType {
  RoleTitleType_FightTypeTitle = 0,
  RoleTitleType_LevelTypeTitle = 1,
  RoleTitleType_HatchTypeTitle = 2,
  RoleTitleType_TaoShaTypeTitle = 3,
  RoleTitleType_SeasonTypeTitle = 4,
  RoleTitleType_ActivitiesTypeTitle = 5,
}

/**
 * Daily is 0 and total is 1 as in VisitType, but the compiler keeps the two enums apart and
 * doesn't accept a member of one for the other.
 */
export enum QQShareType {
  QQShareType_DailyShare = 0,
  QQShareType_TotalShare = 1,
}

export enum PeakMatchType {
  PeakMatchType_Select = 0,
  PeakMatchType_Out = 1,
  PeakMatchType_Champion = 2,
}

export enum QQClientTaskType {
  QQClientTaskType_QQMessageSubscribe = 0,
  QQClientTaskType_QQSysSubscribe = 1,
  QQClientTaskType_QQSign = 2,
  QQClientTaskType_QQJoin = 3,
}

/**
 * The number in a name is 64 halved as often as the value says: 3 gives 64 / 8 = 8 and 6 gives 64
 * / 64 = 1. A larger value therefore means a smaller circle, and "Top8 or better" is `>= 3`.
 */
export enum PeakMatchTopType {
  PeakMatchTopType_Top64 = 0,
  PeakMatchTopType_Top32 = 1,
  PeakMatchTopType_Top16 = 2,
  PeakMatchTopType_Top8 = 3,
  PeakMatchTopType_Top4 = 4,
  PeakMatchTopType_Top2 = 5,
  PeakMatchTopType_Top1 = 6,
}

export enum PetGetWay {
  PetGetWay_Shop = 0,
  PetGetWay_Season = 1,
  PetGetWay_ArenaShop = 2,
  PetGetWay_Activities = 3,
}

/**
 * Biochemical is 0 here, 13 in ItemType and 23 in RewardType.
 */
export enum SummonType {
  SummonType_Biochemical = 0,
  SummonType_Item = 1,
}

/**
 * No single bound separates Add from Dec: 1 to 5 are Dec, 6 is Add, 7 is Dec again, and from 8 on
 * the names say Add. Whether an effect raises or lowers something has to be decided member by
 * member.
 */
export enum BiochemicalType {
  BiochemicalType_EnemyCritDec = 1,
  BiochemicalType_EnemyCritDamageDec = 2,
  BiochemicalType_EnemyAtkSpeedDec = 3,
  BiochemicalType_EnemyAtkDec = 4,
  BiochemicalType_SelfMonsterSpeedDec = 5,
  BiochemicalType_EnemyMonsterHpAdd = 6,
  BiochemicalType_SelfMonsterHpDec = 7,
  BiochemicalType_InitMoneyAdd = 8,
  BiochemicalType_BossDamageAdd = 9,
  BiochemicalType_AtkSpeedAdd = 10,
  BiochemicalType_EnemyMonsterSpeedAdd = 11,
  BiochemicalType_EveryRoundAddMoney = 12,
  BiochemicalType_AtkAdd = 13,
  BiochemicalType_CritAdd = 14,
  BiochemicalType_AddAtkByMoney = 15,
}

/**
 * The digits belong to the names: RedEnvelope68 is 0, which an unset column reads as too, and
 * `LotteryRewardType[68]` is undefined.
 */
export enum LotteryRewardType {
  LotteryRewardType_RedEnvelope68 = 0,
  LotteryRewardType_RedEnvelope128 = 1,
  LotteryRewardType_RedEnvelope328 = 2,
  LotteryRewardType_RedEnvelope648 = 3,
}

export enum LimitedTimeGiftType {
  LimitedTimeGiftType_RoleLvEnough = 0,
  LimitedTimeGiftType_RankScoreEnough = 1,
  LimitedTimeGiftType_BiochemicalLotteryEnough = 2,
  LimitedTimeGiftType_CollectCoreEnough = 3,
  LimitedTimeGiftType_CardLotteryEnough = 4,
  LimitedTimeGiftType_PetLvEnough = 5,
  LimitedTimeGiftType_WinCount = 6,
}

/**
 * The number in a name is one more than the value: StudyLottery1 is 0 and StudyLottery12 is 11. A
 * counter that starts at 1 has to be lowered by 1 first; otherwise it points to the next member,
 * and 12 to none.
 */
export enum StudyLotteryType {
  StudyLotteryType_StudyLottery1 = 0,
  StudyLotteryType_StudyLottery2 = 1,
  StudyLotteryType_StudyLottery3 = 2,
  StudyLotteryType_StudyLottery4 = 3,
  StudyLotteryType_StudyLottery5 = 4,
  StudyLotteryType_StudyLottery6 = 5,
  StudyLotteryType_StudyLottery7 = 6,
  StudyLotteryType_StudyLottery8 = 7,
  StudyLotteryType_StudyLottery9 = 8,
  StudyLotteryType_StudyLottery10 = 9,
  StudyLotteryType_StudyLottery11 = 10,
  StudyLotteryType_StudyLottery12 = 11,
}
