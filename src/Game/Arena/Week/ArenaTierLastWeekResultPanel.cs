/*
 * Shows last week's rank, place and reward, and claims the reward on confirmation. OnClickConfirm
 * sends the request; the answer reaches OnClaimed through RewardAnswered, which passes on a
 * granted reward, closes the panel and signals that the next dialog may come.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The player's rank at the end of last week. Closing the panel claims its reward. Its data is the player's season.</summary>
public sealed class ArenaTierLastWeekResultPanel : DataPanelBase
{
    /// <summary>
    /// Set by the first click and not cleared again, so further clicks send no second request while
    /// the answer is awaited.
    /// </summary>
    private bool isClaiming;

    public ArenaTierController Rank = null!;
    public Text RankName = null!;
    public Text PlaceText = null!;
    public ArenaRewardList Rewards = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public override void Init(object? data)
    {
        if (data is not ArenaGloableMessageData season) return;

        var rank = season.LastResultTier;
        var row = ArenaTierRewards.Of(
            season.lastWeekRewardSeason, Arena.ComputeTierRewardIdByRankAndHonorScore(season.LastWeekRank, season.LastWeekScore));
        Rank.SetData(rank);
        // A rank of 0 or less has no tier name here, so the reward row's name is used, or text 0
        // without a row.
        RankName.Text = rank > 0 ? Arena.GetTierNameById(rank) : Texts.Get(row?.RewardName ?? 0);
        // Places count from 0: a stored 0 is shown as place 1, and a negative value hides the
        // line.
        PlaceText.Owner.SetActive(season.LastWeekRank >= 0);
        PlaceText.Text = Texts.Labelled(TextId.ArenaPlace, season.LastWeekRank + 1);
        Rewards.Show(row is null ? [] : ArenaTierRewards.WeeklyGoods(row));
        OstrelMgr.Instance.SendAfData("Arena_reward_settlement", "1");
    }

    public override void Reset()
    {
    }

    protected override void OnStart() =>
        this.Listen(Arena.RewardAnswered, OnClaimed);

    private void OnClickConfirm()
    {
        if (isClaiming) return;

        isClaiming = true;
        Arena.RequestArenaResultRewardData();
    }

    /// <summary>Whatever the answer, the next greeting follows.</summary>
    private void OnClaimed(RemoteCallBackState state, ArenaRequestResultRewardParse? reply)
    {
        // Only code 0 with data passes on a reward; the two steps below run for failures too.
        if (reply is { code: 0, data: { } reward }) Arena.WeekRewardClaimed.Raise(reward);
        HomeUi.Close(GameState.ArenaTierLastWeekResultPanel);
        Arena.PriorityDialogClosed.Raise();
    }
}
