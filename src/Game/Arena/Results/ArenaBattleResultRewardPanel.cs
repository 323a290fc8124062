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

    public Text m_rewardScore = null!;
    public ArenaRewardList Rewards = null!;

    public ArenaRewardItemController Extra = null!;
    public SceneObject m_tipObj = null!;
    public Text m_leftCount = null!;
    public SceneObject m_getRewardPhotoTipObj = null!;
    public Text m_getRewardPhotoLeftCountTxt = null!;
    public SceneObject m_confirmBtn = null!;

    public override void Init(object? data)
    {
        reward = data as BattleResultRewardData;
        if (reward?.data is not { } battle) return;

        m_rewardScore.Text = Honor(battle);
        Rewards.Show([.. Tokens(battle), .. Photos(battle)]);
        if (battle.leftBonusTimes >= 0 && battle.rewardBonusItem is { itemNum: > 0 } extra) ShowExtra(extra);
        m_tipObj.SetActive(battle.addToken > 0);
        m_leftCount.Text = $"{reward.m_getTokenLeftCount}/{reward.m_getTokenMaxCount}";
        m_getRewardPhotoTipObj.SetActive(reward.m_getRewardPhotoLeftCount > 0 && !PlayerDataManager.Instance.IsRemovePhotoUser);
        m_getRewardPhotoLeftCountTxt.Text = $"{reward.m_getRewardPhotoLeftCount}/{reward.m_getRewardPhotoMaxCount}";
        Report(battle);
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        if (ArenaGuide.IsRunning) ArenaGuide.OnReward(m_confirmBtn, OnClickConfirm);
    }

    /// <summary>The lower ranks lose nothing by a lost battle, and are told so.</summary>
    private static string Honor(ArenaMatchResultData battle) => battle.addScore switch
    {
        0 when !battle.win => Texts.Get(TextId.ArenaNothingLost),
        < 0 => $"{battle.addScore}",
        _ => $"+{battle.addScore}",
    };

    private IEnumerable<GoodsItemData> Tokens(ArenaMatchResultData battle) => battle.addToken < 1 ? [] :
        GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward!.m_goodsTeamId)
            .Select(goods => goods.type == GoodsType.BattleAreaToken ? new(goods.type, battle.addToken) : goods);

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
        if (battle.bagPhotoNum > 0)
            ThinkingMgr.Instance.Dispatch(
                ThinkingEventKey.Arena_battel_note, VipDataManager.Instance.IsVip() ? 2 : 1, ArenaManager.Instance.Season?.photoNum ?? 0);
    }

    private void OnClickConfirm()
    {
        HomeUi.Close(GameState.ArenaBattleResultRewardPanel);
        if (reward is null) return;

        var team = reward.data is { addToken: < 1 } ? -1 : reward.m_goodsTeamId;
        ArenaManager.Instance.ArenaBattleResultRewardPanelClosed.Raise(reward with { m_goodsTeamId = team });
    }
}
