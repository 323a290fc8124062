/*
 * Shows what a battle paid and passes the reward on once the player confirms. The static Show
 * picks the goods team by win or loss, adds the daily counts and opens the panel; Init then draws
 * the goods and reports the battle. Confirming closes the panel, clears the unseen battle and
 * raises RewardClosed, on which listeners can go on. The goods team in that signal is -1 if the
 * battle paid no tokens.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What a battle has brought: honor, tokens, a photo and an extra, and how many battles of today still bring some.</summary>
public sealed class ArenaBattleResultRewardPanel : DataPanelBase
{
    private BattleResultRewardData? reward;

    public Text RewardScore = null!;
    public ArenaRewardList Rewards = null!;

    public ArenaRewardItemController Extra = null!;
    public SceneObject TipObj = null!;
    public Text LeftCount = null!;
    public SceneObject GetRewardPhotoTipObj = null!;
    public Text GetRewardPhotoLeftCountTxt = null!;
    public SceneObject ConfirmBtn = null!;

    public override void Init(object? data)
    {
        reward = data as BattleResultRewardData;
        if (reward?.Data is not { } battle) return;

        RewardScore.Text = Honor(battle);
        Rewards.Show([.. Tokens(battle), .. Photos(battle)]);
        // The extra needs both a count of bonus times that is not negative and at least one item;
        // 0 times left still shows it.
        if (battle.leftBonusTimes >= 0 && battle.rewardBonusItem is { itemNum: > 0 } extra) ShowExtra(extra);
        TipObj.SetActive(battle.addToken > 0);
        LeftCount.Text = $"{reward.GetTokenLeftCount}/{reward.GetTokenMaxCount}";
        // The photo hint is left out for players without photos, even while battles that give them
        // remain.
        GetRewardPhotoTipObj.SetActive(reward.GetRewardPhotoLeftCount > 0 && !PlayerDataManager.Instance.IsRemovePhotoUser);
        GetRewardPhotoLeftCountTxt.Text = $"{reward.GetRewardPhotoLeftCount}/{reward.GetRewardPhotoMaxCount}";
        Report(battle);
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        // The guide gets the button and its handler, so its step runs the same confirmation as a
        // tap.
        if (ArenaGuide.IsRunning) ArenaGuide.OnReward(ConfirmBtn, OnClickConfirm);
    }

    internal static void Show(ArenaMatchResultData battle, ArenaRewardsLeft tokens)
    {
        var (arena, photos) = (ArenaManager.Instance, ArenaRewardsLeft.Photos);
        // A lost battle has a goods team of its own, so the team must be chosen before the data is
        // built.
        var team = battle.win ? arena.GetArenaWinRewardId() : arena.GetArenaFailedRewardId();
        UIManager.Instance.ShowUIWithInputData(GameState.ArenaBattleResultRewardPanel, UIGroup.SECOND, new BattleResultRewardData(
            team, battle, GameState.ArenaBattleResultRewardPanel, tokens.Left, tokens.Most, photos.Left, photos.Most));
    }

    /// <summary>The lower ranks lose nothing by a lost battle, and are told so.</summary>
    private static string Honor(ArenaMatchResultData battle) => battle.addScore switch
    {
        0 when !battle.win => Texts.Get(TextId.ArenaNothingLost),
        < 0 => $"{battle.addScore}",
        _ => $"+{battle.addScore}",
    };

    /// <summary>
    /// The goods team supplies the kinds, but the token count comes from the battle: a team with 10
    /// tokens and an addToken of 6 shows 6. With addToken below 1 the whole team is left out.
    /// </summary>
    private IEnumerable<GoodsItemData> Tokens(ArenaMatchResultData battle) => battle.addToken < 1 ? [] :
        GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward!.GoodsTeamId)
            .Select(goods => goods.Type == GoodsType.BattleAreaToken ? new(goods.Type, battle.addToken) : goods);

    /// <summary>
    /// The battle's bagPhotoNum decides whether a photo shows; the number shown comes from the
    /// season, or is 1 while no season is loaded.
    /// </summary>
    private static IEnumerable<GoodsItemData> Photos(ArenaMatchResultData battle) =>
        battle.bagPhotoNum > 0 ? [new(GoodsType.Photo, ArenaManager.Instance.Season?.photoNum ?? 1)] : [];

    private void ShowExtra(CBagItem extra)
    {
        Extra.Owner.SetActive(true);
        Extra.Init(new((GoodsType)extra.itemId, extra.itemNum));
    }

    private static void Report(ArenaMatchResultData battle)
    {
        OstrelMgr.Instance.SendAfData("Arena_reward_battle", "1");
        // The report sends 2 for a VIP and 1 for others. Its photo count falls back to 0 without a
        // season, where the list shows 1.
        if (battle.bagPhotoNum > 0)
            ThinkingMgr.Instance.Dispatch(
                ThinkingEventKey.Arena_battel_note, VipDataManager.Instance.IsVip() ? 2 : 1, ArenaManager.Instance.Season?.photoNum ?? 0);
    }

    private void OnClickConfirm()
    {
        HomeUi.Close(GameState.ArenaBattleResultRewardPanel);
        // Cleared even when the panel has no reward, so the battle does not stay marked as unseen.
        ArenaKeys.UnseenBattle.Value = "";
        if (reward is null) return;

        // Listeners get -1, meaning no goods team, when addToken is below 1. The record is copied
        // with the new team, and the stored reward stays unchanged.
        var team = reward.Data is { addToken: < 1 } ? -1 : reward.GoodsTeamId;
        ArenaManager.Instance.RewardClosed.Raise(reward with { GoodsTeamId = team });
    }
}
