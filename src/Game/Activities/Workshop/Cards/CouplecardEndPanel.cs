using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The end of a round: what the pairs have won, which the server books before the player leaves.</summary>
public sealed class CouplecardEndPanel : Component
{
    private const int GuideDifficulty = 4;

    public SceneObject Won = null!;
    public SceneObject Lost = null!;
    public Text Title = null!;
    public CouplecardEndViewForNodeScript Node = null!;
    public SceneObject VipBadge = null!;
    public Text VipBonus = null!;
    public SceneObject Confetti = null!;

    private static CouplecardGameDataModule Data => CouplecardGameDataModule.Instance;

    public void Init(CouplecardResult result)
    {
        var hasWon = Data.CoupleCount > 0;
        Won.SetActive(hasWon);
        Lost.SetActive(!hasWon);
        Confetti.SetActive(hasWon && result != CouplecardResult.Failure);
        Title.Text = Texts.Get(!hasWon ? TextId.CardsLost : result == CouplecardResult.Failure ? TextId.CardsHalfWon : TextId.CardsWon);
        if (!hasWon) return;

        VipBadge.SetActive(Data.IsVip);
        VipBonus.Text = $"+{Texts.Percent(WorkShopManager.VipAddPercent)}";
        Node.ShowCopies(Data.CurrentCoupleDatas.Keys,
            (node, kind) => node.Show(kind, Data.GetScoreByID(kind), Data.GetRateScoreByID(kind)));
        Report(state: result == CouplecardResult.Failure ? 1 : 2);
        Book();
    }

    /// <param name="state">2 when nothing was missing.</param>
    private void Report(int state)
    {
        WorkShopManager.Instance.SendAfData($"success_{state}");
        var difficulty = Data.IsFirstRound ? GuideDifficulty : Data.DifficultyData.Id;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_workshop_success, difficulty, state, 1, (int)Data.ModeType);
    }

    /// <summary>Gives the goods at once, and reports the fragments.</summary>
    private void Book()
    {
        const int fragment = 1;
        const int scene = (int)ThinkingCoinsProductScene.Coins_WorkShopCoinScene;
        var kinds = LocalModelManager.Instance.Couplecard_Assets;
        var materials = new List<CBagItem>();
        foreach (var kind in Data.CurrentCoupleDatas.Keys)
        {
            var (card, count) = (kinds.GetBeanById(kind)!, Data.GetRateScoreByID(kind));
            if (card.ExchangeType == fragment) materials.Add(new CBagItem { itemId = card.ExchangeID, itemNum = count });
            else PlayerDataManager.Instance.AddGoods((GoodsType)card.ExchangeID, count, scene: scene);
        }

        WorkShopManager.Instance.RequestReceiveMaterials(Data.IsVip, materials);
    }

    private void OnClickLeave()
    {
        if (Lost.ActiveSelf || !WorkShopManager.HasReport)
        {
            Leave();
            return;
        }

        WorkShopManager.Instance.SendReport(OnReported, ActivityDialogs.Quiet);
    }

    /// <summary>A report that can't be sent stays on the device, so the player may leave.</summary>
    private void OnReported(NetReply<WorkShopResData> reply)
    {
        if (reply.IsOk || reply.IsRefused) Leave();
        else RequestDialogs.AskToRetry(TextId.CardsReportLater, OnClickLeave, Leave, TextId.CardsLeave);
    }

    private void Leave()
    {
        if (!IsDestroyed) GameApp.State.ActiveState(StateName.SelectLevelState);
    }
}
