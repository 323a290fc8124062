using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>The rules of the season, and what the ranks bring: at the end of a week, and when they are reached.</summary>
public sealed class ArenaInfoPanel : Component
{
    private const int FirstRank = 1;

    public Text SeasonText = null!;
    public RuleList Rules = null!;

    /// <summary>Hidden; every row is a copy of it.</summary>
    public ArenaInfoItemController WeekRow = null!;
    public ArenaInfoItemController ReachedRow = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>The best come first: the first places, which have numbers below 0, and then the ranks.</summary>
    private static IEnumerable<BattleArea_ArenaTierReward> Rows => ArenaTierRewards.OfSeason(Arena.ServerArenaId)
        .OrderBy(reward => reward.TierId > 0).ThenBy(reward => reward.TierId > 0 ? -reward.TierId : reward.TierId);

    protected override void OnStart()
    {
        SeasonText.Text = Texts.Labelled(TextId.ArenaSeason, ArenaSeasonView.Dates());
        Rules.Show($"{Texts.Get(TextId.ArenaRules)}\n{Texts.Get(TextId.ArenaStardustRule, Arena.MaxGetRewardStarTokenCount)}");
        var own = Arena.ComputeTierRewardIdByRankAndHonorScore(Arena.GetCurrentRank(), Arena.GetCurrentHonorScore());
        WeekRow.ShowCopies(Rows, (row, reward) => row.Show(reward, ArenaTierRewards.WeeklyGoods(reward), isOwn: reward.TierId == own));
        this.OpenInSteps(ShowReached);
    }

    private void ShowReached() => ReachedRow.ShowCopies(
        Rows.Where(reward => reward.TierId > FirstRank),
        (row, reward) => row.Show(
            reward, GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward.UpgradeTier),
            hasGot: Arena.GetWeekMaxTier() >= reward.TierId));

    private void CloseHandler() => HomeUi.Close(GameState.ArenaInfoPanel);
}
