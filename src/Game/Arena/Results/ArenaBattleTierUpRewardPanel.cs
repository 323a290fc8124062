/*
 * Shows what a new rank brings: Init finds the rank's goods team for the current server arena and
 * lists it, and OnClickConfirm closes the panel and raises RewardClosed with that team, for which
 * ArenaResultRewards lets the goods fly and then finishes.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Arena;

/// <summary>The reward for a new rank. Its data is the rank.</summary>
public sealed class ArenaBattleTierUpRewardPanel : DataPanelBase
{
    private int team = -1;

    public ArenaTierController Rank = null!;
    public Text RankName = null!;
    public ArenaRewardList Rewards = null!;
    public SceneObject GetRewardBtn = null!;

    public override void Init(object? data)
    {
        if (data is not int rank) return;

        Rank.SetData(rank);
        RankName.Text = ArenaManager.Instance.GetTierNameById(rank);
        // Without a row for this rank the team is -1, which Rewards takes as no goods.
        team = ArenaTierRewards.Of(ArenaManager.Instance.ServerArenaId, rank)?.UpgradeTier ?? -1;
        Rewards.Show(team);
        OstrelMgr.Instance.SendAfData("Arena_reward_upgrade", "1");
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        if (ArenaGuide.IsRunning) ArenaGuide.OnReward(GetRewardBtn, OnClickConfirm);
    }

    private void OnClickConfirm()
    {
        HomeUi.Close(GameState.ArenaBattleTierUpRewardPanel);
        ArenaManager.Instance.RewardClosed.Raise(
            new BattleResultRewardData(team, null, GameState.ArenaBattleTierUpRewardPanel, -1, -1, -1, -1));
    }
}
