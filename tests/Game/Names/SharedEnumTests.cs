/*
 * Guards enum numbers that are used outside the code. Kept lists the enums with their numbers,
 * Enumerations finds the types by name through reflection, and the first two tests report listed
 * numbers that have gone and numbers that two names share. The other two look at PuzzleName alone,
 * at its numbering and at words its names must avoid.
 */
namespace Brenvale.Game.Tests.Names;

/// <summary>
/// An entry of Kept is a type name followed by single numbers or ranges that include both ends, all
/// separated by whitespace. Commas stand only between entries, so a long entry such as GoodsType
/// may run over a line break. Taking a listed number out of its enum, or renaming the enum, makes
/// NoKeptNumberIsMissing fail; adding a number doesn't.
/// </summary>
public sealed class SharedEnumTests
{
    /// <summary>Stored data, tables and the server use these numbers. New ones need not be listed.</summary>
    private const string Kept = """
        AchievementCardType 0..14, AchievementEnterType -1..3, AchievementFromScene -1..4, AchievementType 1..2, ActRankListType -1 1..5,
        ActivityAction 0..13, ActivityIdentifierType 0 10000 20000, ActivityScene 0..3, ActivityTypeCharacterEnum -1..7 9 11..16,
        AdUserType 1..4, AdapterScreen 0..5, AdsStyles 1..4, AfReportType 0..213, AnniversaryUIType 0..1,
        ArenaOpenState -3..-1 1, ArenaStatus 0..2, BroadCastType -1..3, BuildBtnTypeEnum -1..2, BuyPropItemType 0..2,
        CGVideoShowType 0..1, CGVideoType 0..4, CTreeMainPropertiesType 0..7, CharacterEnum 0..168, CharacterGuideType 0..1,
        CharacterConstellation 1..12, CharacterEnterType -1..6, CharacterGetManner -1..9 11..17, CharacterForm -1..1,
        CharacterRarityLevel -1..3, City 0..440, ClimbTowerAroundWorldRewardType 0..5, ClimbTowerDiversifiedBuyType 0..1,
        ClimbTowerDiversifiedRewardType 0..5, ClimbTowerFragmentBuyType 0..1, ClimbTowerOperatingStateType 0..1,
        ClimbTowerRewardType 0..5, ColliderEventEnum 0..6, ComBosMode 0..3, ComBosType 0..4, CommonAnimationType -1..140,
        CommonDialogEnum -1..12, CommonLevelRewardType 0..2, CommonRewardInfoType 0..5,
        CommonRewardPanelType 0..2, CostGoodsResCode -999 -101..-100 0..1 18..20 25 70, CumulateRechargeModeStatus 0..2 4,
        DailyTaskActivityType 0..6, DailyTaskNewType 0..25, DecorateListType 0..2, DeepLinkNames 0..1,
        DiceFloorEventType 1..7, Direction 0..3, EaseType 0..18, EnterOtherWorldFuncType 0..3, EnterOtherWorldType -1 1..2,
        EntryPuzzleType 0..5, ExchangeResCode -999 0..2 12..14, ExchangeType 0..2, ExitOtherPlayerWorldManner -1..1, FestivalUIType 0..2,
        FinishPanelModelState 0..3, FragmentType 0..1 7..9 25..26 74..76, FromOtherWorldTabType 0..3, FunctionIdType 0..40,
        FurnitureState 0..4, FurnitureUnlockType 0..8, GachaRewardType 0..14 20..26, GameState 0..588,
        GiftPrizeItemType 0..13 15 41 72 113 164..166 199, GiftType 0..3, GoodsProductSynScene -1 1..6 100..102 200..201,
        GoodsSubType 0..18,
        GoodsType 0..17 101..123 201..206 300..316 319..345 347..350 355..357 360..363 368..371 378..499 501..524 601..607 701..705
        801..832 900..901 1001 1010..1015 1020 1101 2000..2015 2110..2111 3001 3101..3120 3143 3200..3201 3325..3326 4001..4078,
        GuideAllScene -1..20, GuideCloseCondition -1..8 11..12 100, GuideIdType 0..60, GuideOpenCondition -1..8 11..13 100,
        HomeJumpToScene 0..3, HouseBtnTypeEnum -1..2, HouseBuildUnlockType 0..2, HouseModelType 0..3, IaaConfigType 1..10,
        InAppPurchaseType 0..3, InterstitialScene -1 1..6 10..11 15..32, ItemType 0..2, JigsawPuzzleEnumName 0..654, Kit 0..381,
        KitClassification 0..6, KitType 1..3, LanguageTableType -1 1..3, LanguageType -1..14, LevelType 0..5,
        LimitedCollectActivityType 0..9, MonthCardEnterType -1..5, MyWorldPersonalizedSettingEnum 0..1,
        MysteryGuideType 0..3, MysteryOpenState -4..-1 1, MysteryPanelFromType 1..2, OperatingStateType 0..1,
        OverallActivityType -1 1..22, PayProductEnum 0..13 15..253 1000..1008, PetAiState 0..4, PetEnum 0..4, PetFromScene -1..4,
        PetGetManner -1..9 11..16, PetGiftBuyType 0..2, PetHomeBattleTaskType 0..14, PetHomeCameraEditMode 0..2, PetHomeEditMode 0..2,
        PetHomeJumpFuncType 0..1, PetHomeLevelRewardType 0..5, PetRarityLevel -1..3, PlatFormType 1..6, PlayMode 0..37,
        PlayerHierarchy 0..8, PlayerIcon 0..169, PlayerIconBg 0..111, PoolName -1..10, PoolTag -1..2, PopWindowType 1..25,
        ProductHierarchy 0..6, PropType 1..4, PurchaseAction 0..3, PurchaseEnterType 0..6, PushScene 0..8, PuzzleLevelEnterType -1 1..7,
        PuzzleName 0..9038, RarityLevel -1..3, ReleaseChannelType 1..4, RemoteCallBackState 0..1, ReportType 0..4,
        ResourcePriority 0..2, ResourceTag 0..1, ReturnGiftType 0..4, SaleGiftActiveType 0..9, SaleGiftBuyType 0..5,
        SaleGiftRewardModelType 0..1, SaleGiftShowScene 0..5, SecondWorldComBoType 0..4,
        SendESVLevel 153..156, SevenSignTaskType 0..10, StateName -1 1..12,
        SubscriptionEnterType -1..2, SysAchievementLevel 0..3,
        SysAchievementName 1..9 601010 601020 601030 1001000..1001003 2002000..2002003 3003000 4003000 5003000, TabType -1..5,
        ThemeType 0..2, ThinkingCoinsConsumeScene 2 4..5 7 11 13..14 16..17 20..21 27..30 32..33 37..39 41 44..46,
        ThinkingCoinsProductScene 2 6..9 11 13..14 16..18 20..22 27 29 31 34 36 38..39 43..44 46 48 50..51 54 59 66..68,
        ThinkingDelayDropsConsumeScene 1, ThinkingDelayDropsProductScene 2 20,
        ThinkingDiamondsConsumeScene -1 1 3..4 6..7 10..21 25..31 33..38 40 42 45..55, ThinkingDiamondsProductScene 6 20 25..27 29 31 37,
        ThinkingEventKey 0..204, ThinkingPropertyKey 0..48, ThinkingTipsConsumeScene 1, ThinkingTipsProductScene 3 20 31 36..37 39,
        TowerAchievementState 0..2, TravelDiaryTaskType 0..6 12 23, TurnTableItemType 0..9, UIGroup 0..3, VipEnterType -1..12,
        WatchVideoRewardType 0..46, WorkShopBuyType 0..1, GiftItemType 1..3, SwitchStatus 0..2
        """;

    /// <summary>
    /// PuzzleName and NetMessageId serve here only to reach their assemblies. A lookup allows
    /// several types with the same simple name, whose values are then pooled, and gives an empty
    /// sequence for an unknown name, so a renamed enum shows up as missing numbers and not as an
    /// exception. IsPublic is false for nested types, so an enum declared inside a class is not
    /// found.
    /// </summary>
    private static readonly ILookup<string, Type> Enumerations =
        typeof(PuzzleName).Assembly.GetTypes().Concat(typeof(Protocol.NetMessageId).Assembly.GetTypes())
            .Where(type => type.IsEnum && type.IsPublic).ToLookup(type => type.Name);

    [Fact]
    public void NoKeptNumberIsMissing()
    {
        // For example, "ArenaOpenState -3..-1 1" splits into the name and two words, which Numbers
        // turns into -3, -2, -1 and 1. If the enum had no -2, the result would hold
        // "ArenaOpenState -2". Splitting on whitespace with empty entries removed also swallows
        // the line breaks of the text. Cast<int> needs enums with int beneath; one based on byte
        // would make it throw.
        var missing =
            from entry in Kept.Split(',')
            let words = entry.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            let present = Enumerations[words[0]].SelectMany(type => type.GetEnumValues().Cast<int>()).ToHashSet()
            from number in words.Skip(1).SelectMany(Numbers)
            where !present.Contains(number)
            select $"{words[0]} {number}";
        Assert.Empty(missing);
    }

    [Fact]
    public void NoNumberIsGivenTwice()
    {
        // Goes through the names and not the values, so that two names with one number land in the
        // same group and can both be reported, as "Type: First = Second". Entries after the first
        // start with a space or a line break, hence the Trim before the type name is cut off at
        // the first space. Enums that Kept doesn't list are not checked.
        var shared =
            from type in Kept.Split(',').SelectMany(entry => Enumerations[entry.Trim().Split(' ')[0]])
            from names in Enum.GetNames(type).GroupBy(name => (int)Enum.Parse(type, name))
            where names.Count() > 1
            select $"{type.Name}: {string.Join(" = ", names)}";
        Assert.Empty(shared);
    }

    [Fact]
    public void LevelsAreNumberedWithoutGaps()
    {
        // GetValues returns the values in order and repeats a number that two names share. With N
        // levels they must therefore be exactly 0 to N - 1: 0, 1, 3 fails for its gap and 0, 1, 1
        // for its repeat. A new level has to take the next number after the last.
        var levels = Enum.GetValues<PuzzleName>().Select(level => (int)level).ToArray();
        Assert.Equal(Enumerable.Range(0, levels.Length), levels);
    }

    /// <summary>Scenes tell the parts of a model by these words.</summary>
    [Fact]
    public void NoLevelIsNamedLikeAPartOfAModel() =>
        Assert.DoesNotContain(Enum.GetNames<PuzzleName>(),
            name => name.Contains("gray", StringComparison.OrdinalIgnoreCase) || name.Contains("Logo"));

    /// <summary>
    /// Reads "5..8" as the ends 5 and 8 and counts 8 - 5 + 1 = 4 numbers from 5. A single number
    /// such as "25" has one end, which ends[0] and ends[^1] both return, so the count is 1. Signs
    /// are parsed too: "-3..-1" gives three numbers. Ends in the wrong order, as in "8..5", give a
    /// negative count, at which Enumerable.Range throws.
    /// </summary>
    private static IEnumerable<int> Numbers(string range)
    {
        var ends = range.Split("..").Select(int.Parse).ToArray();
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    }
}
