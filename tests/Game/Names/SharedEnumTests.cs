namespace Brenvale.Game.Tests.Names;

public sealed class SharedEnumTests
{
    private const string Totals = """
        AchievementCardType 15, AchievementEnterType 5, AchievementFromScene 6, AchievementType 2, ActRankListType 6,
        ActivityAction 14, ActivityIdentifierType 3, ActivityScene 4,
        ActivityTypeCharacterEnum 16, AdUserType 4, AdapterScreen 6, AdsStyles 4, AfReportType 214, AnniversaryUIScrollType 2,
        AnniversaryUIType 2, ArenaOpenState 4, ArenaStatus 3, BroadCastType 5, BuildBtnTypeEnum 4, BuyPropItemType 3,
        CGVideoShowType 2, CGVideoType 5, CTreeMainPropertiesType 8, CharacterEnum 169, CharacterGuideType 2,
        CharactorConstellation 12, CharactorEnterType 8, CharactorGetManner 18, CharactorLevel 3, CharactorRarityLevel 5, City 441,
        ClimbTowerAroundWorldRewardType 6, ClimbTowerDiversifiedBuyType 2, ClimbTowerDiversifiedRewardType 6,
        ClimbTowerFragmentBuyType 2, ClimbTowerOperatingStateType 2, ClimbTowerRewardType 6, ColliderEventEnum 7, ComBosMode 4,
        ComBosType 5, CommonAnimationType 142, CommonDialogEnum 14, CommonDialogEnumType 3, CommonLevelRewardType 3,
        CommonRewardInfoType 6, CommonRewardPanelType 3, CostGoodsResCode 10, CumulateRechargeModeStatu 4, DailyTaskActivityType 7,
        DailyTaskNewType 26, DataName 3, DecorateListType 3, DeepLinkNames 2, DiceFloorEventType 7,
        Direction 4, EaseType 19, EnterOtherWorldFuncType 4, EnterOtherWorldType 3, EntryPuzzleType 6, ExchangeResCode 7,
        ExchangeType 3, ExitOtherPlayeWorldManner 3, FestivalUIType 3, FinishPanelModleState 4,
        FragmentType 10, FromOtherWorldTabType 4, FunctionIdType 41, FurnitureState 5, FurnitureUnlockType 9, GachaRewardType 22,
        GameState 589, GiftPrizeItemType 22, GiftType 4, GoodsProuductSynScene 12, GoodsSubType 19,
        GoodsType 429, GuideAllScene 22, GuideCloseCondition 13, GuideIdType 61, GuideOpenCondition 14, HomeJumpToScene 4,
        HouseBtnTypeEnum 4, HouseBuildUnlockType 3, HouseModelType 4, IaaConfigType 10, InAppPurchaseType 4, InterstitialScene 27,
        ItemType 3, JigsawPuzzleEnumName 655, Kit 382, KitClassification 7, KitType 3, LanguageTableType 4, LanguageType 16,
        LevelType 6, LimitedCollectActivityType 10, LocalMessageName 39, MonthCardEnterType 7, MyWorldPersonalizedSettingEnum 2,
        MysteryGuideType 4, MysteryOpenState 5, MysteryPanelFromType 2, OpenActivityType 2, OperatingStateType 2,
        OverallActivityType 23, PayProductEnum 262, PetAiState 5, PetEnum 5, PetFromScene 6, PetGetManner 17, PetGiftBuyType 3,
        PetHomeBattleTaskType 15, PetHomeCameraEditMode 3, PetHomeEditMode 3, PetHomeJumpFuncType 2, PetHomeLevelRewardType 6,
        PetRarityLevel 5, PlatFormType 6, PlayMode 38, PlayerHierarchy 9, PlayerIcon 170, PlayerIconBg 112, PoolName 12, PoolTag 4,
        PopWindowType 25, ProductHierarchy 7, PropType 4, PurchaseAction 4, PurchaseEnterType 7, PushScene 9, PuzzleLevelEnterType 10,
        PuzzleLevelType 7, PuzzleName 9039, PuzzlePlayMode 3, RarityLevel 5, ReleaseChannelType 4, RemoteCallBackState 2, ReportType 5,
        RequestAreaGlobalDataSourceType 12, RequestOperateState 3, ResourcePriority 3, ResourceTag 2, ReturnGiftType 5,
        SaleGiftActiveType 10, SaleGiftBuyType 6, SaleGiftRewardModelType 2, SaleGiftShowScene 6, SecondWorldActivityType 4,
        SecondWorldComBoType 5, SendESVLevel 4, SevenSignTaskType 11, ShowAnniversaryFromUIType 7, ShowGachaFromUIType 9, StateName 13,
        SubscriptionEnterType 4, SysAchievementLevel 4, SysAchievementName 23, TabType 7, ThemeType 3, ThinkingCoinsConsumeScene 24,
        ThinkingCoinsProductScene 32, ThinkingDelayDropsConsumeScene 1, ThinkingDelayDropsProductScene 2,
        ThinkingDiamondsConsumeScene 44, ThinkingDiamondsProductScene 8, ThinkingEventKey 205, ThinkingPropertyKey 49,
        ThinkingTipsConsumeScene 1, ThinkingTipsProductScene 6, TowerAchievementState 3,
        TravelDiaryTaskType 9, TurnTableItemType 10, UIGroup 4, VipEnterType 14, WatchVideoRewardType 47, WorkShopBuyType 2,
        giftItemType 3, switchStatus 3
        """;

    /// <summary>Stored data, tables and the server use the numbers, so none may vanish or be given twice.</summary>
    [Fact]
    public void EveryEnumerationHasAllItsNumbers()
    {
        var types = typeof(PuzzleName).Assembly.GetTypes().Concat(typeof(Protocol.NetMessageId).Assembly.GetTypes())
            .Where(type => type.IsEnum && type.IsPublic).ToLookup(type => type.Name);
        var wrong = Totals.Split(',', StringSplitOptions.TrimEntries).Select(entry => entry.Split(' '))
            .Where(entry => !types[entry[0]].Any(type => type.GetEnumValues().Cast<int>().Distinct().Count() == int.Parse(entry[1])))
            .Select(entry => entry[0]);
        Assert.Empty(wrong);
    }

    [Fact]
    public void LevelsAreNumberedWithoutGaps() =>
        Assert.Equal(Enumerable.Range(0, 9039), Enum.GetValues<PuzzleName>().Select(level => (int)level));

    /// <summary>Scenes tell the parts of a model by these words.</summary>
    [Fact]
    public void NoLevelIsNamedLikeAPartOfAModel() =>
        Assert.DoesNotContain(Enum.GetNames<PuzzleName>(),
            name => name.Contains("gray", StringComparison.OrdinalIgnoreCase) || name.Contains("Logo"));
}
