using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>The ranks that honor leads to, and the values of each season.</summary>
public sealed partial class ArenaManager
{
    private const string TierSheet = "TextureUI/Arena/ArenaTier/ArenaTier";
    private const string NumberSheet = "TextureUI/Numbers/Numbers";
    private const int WinTeam = 53, LossTeam = 54;

    /// <summary>The picture of each rank's badge, by the highest rank that has it.</summary>
    private static readonly (int Last, string Picture)[] badges =
    [
        (1, "Tier_YouKe"), (6, "Tier_ZiYouXingZhe"), (11, "Tier_XingZheWuJiang"), (16, "Tier_LiShiJianZhengZhe"),
        (21, "Tier_ShiKongChongGouDaShi"), (22, "Tier_YongHengWenMingZhiGuang"),
    ];

    private static BattleArea_ArenaPlayerTierModel Tiers => LocalModelManager.Instance.BattleArea_ArenaPlayerTier;

    /// <summary>The battles that pay tokens in a day.</summary>
    public int MaxGetRewardBattleCount => MetaConfigData?.MaxGetRewardTokenCount ?? 15;

    /// <summary>The wins of a week that bring stardust.</summary>
    public int MaxGetRewardStarTokenCount => Season?.maxBonusTimes ?? 5;

    public int HadGetRewardBattleCount => Season?.HadGetRewardBattleCount ?? 0;

    public int HadGetRewardPhotoCount => Season?.photoGetTimes ?? 0;

    /// <summary>The changes of the opponent that cost nothing.</summary>
    public int FreeRefreshReplaceOpponent => MetaConfigData?.FreeFreshBattlePlayer ?? 5;

    public int MaxRefreshOpponentCount() => FreeRefreshReplaceOpponent + ChangePrices().Count;

    /// <param name="index">Which of the paid changes, from 0.</param>
    public GoodsItemData? GetRefreshOpponentConsume(int index) => ChangePrices().ElementAtOrDefault(index);

    /// <summary>0 below the first rank.</summary>
    public int ComputeTierByHonorScore(int score) =>
        Tiers.GetAllBeans().TakeWhile(tier => tier.ScoreRequire <= score).LastOrDefault()?.Id ?? 0;

    public int GetCurrentTier() => ComputeTierByHonorScore(GetCurrentHonorScore());

    /// <summary>Names the player's rank, and the one that counts in the shop.</summary>
    public string DescribeTiers() => Texts.Get(
        TextId.KitArenaTiers, GetTierNameById(GetCurrentTier()), FrontSeasonArenaLevel >= 1 ? GetTierNameById(FrontSeasonArenaLevel) : "");

    /// <summary>The row of the weekly rewards: below 0 for the first hundred places, else the rank.</summary>
    /// <param name="rank">The place, from 0.</param>
    public int ComputeTierRewardIdByRankAndHonorScore(int rank, int score) => rank switch
    {
        0 => -5,
        1 => -4,
        2 => -3,
        >= 3 and < 50 => -2,
        >= 50 and < 100 => -1,
        _ => ComputeTierByHonorScore(score),
    };

    public BattleArea_ArenaPlayerTier? GetArenaPlayerTierById(int levelId) => Tiers.GetBeanById(levelId);

    public int GetRequireHonorScoreByTierId(int tierId) => Tiers.GetBeanById(tierId)?.ScoreRequire ?? int.MaxValue;

    public string GetTierNameById(int tierId) => Tiers.GetBeanById(tierId) is { } tier ? Texts.Get(tier.LevelName) : "";

    public string GetArenaName() => GetArenaLastSeasonName(ServerArenaId);

    public string GetArenaLastSeasonName(int seasonId) => Seasons.GetBeanById(seasonId) is { } row ? Texts.Get(row.NameId) : "";

    public int GetLevelKitId() => MetaConfigData?.KitId ?? -1;

    /// <summary>The theme of the season's kit; 0 for none.</summary>
    public int GetActivityThemeId() => GetLevelKitId() + 1;

    public int GetNextSeasonLevelKitId() => Seasons.GetBeanById(IdNextSeason)?.KitId ?? -1;

    public int GetNextSeasonActivityThemeId() => GetNextSeasonLevelKitId() + 1;

    public bool IsNextSeasonKitOpen() => ServerArenaId > Id;

    public int GetCurrentSeasonCharacterId() => MetaConfigData?.CharactorId ?? -1;

    public int GetNextSeasonCharacterId() => Seasons.GetBeanById(IdNextSeason)?.CharactorId ?? -1;

    public int GetArenaWinRewardId() => MetaConfigData?.WinReward ?? WinTeam;

    public int GetArenaFailedRewardId() => MetaConfigData?.FailedRewad ?? LossTeam;

    public List<int> GetLastSeasonKitIds() => [.. Seasons.GetAllBeans().Where(row => row.Id < ServerArenaId).Select(row => row.KitId)];

    public bool IsContainsKitId(Kit kit) => Seasons.GetAllBeans().Exists(row => row.KitId == (int)kit);

    public bool IsLastSeasonKit(Kit kit) => GetLastSeasonKitIds().Contains((int)kit);

    /// <summary>The badge that a rank shares with its neighbours; null for no rank.</summary>
    public Sprite? GetSpriteByTierId(int id) =>
        id > 0 && Array.Find(badges, badge => id <= badge.Last).Picture is { } name
            ? ResourcesManager.FindSprite(TierSheet, $"{name}.png")
            : null;

    public Sprite? GetTierSpriteByStar(int start) => ResourcesManager.FindSprite(TierSheet, $"Tier_Star_{start}.png");

    /// <summary>The number of one of the first three places, by its row of the weekly rewards.</summary>
    public Sprite? GetNumberSpriteByTierId(int id) =>
        id is >= -5 and <= -3 ? ResourcesManager.FindSprite(NumberSheet, $"img_shuzi_0{id + 6}.png") : null;

    private List<GoodsItemData> ChangePrices() =>
        [.. IdList.Parse(MetaConfigData?.FreshConusme ?? "").SelectMany(GoodItemsManager.Instance.ParseGoodsTeamByIdToList)];
}
