using Brenvale.Engine;
using Brenvale.Game.Tests.KillPlay;

namespace Brenvale.Game.Tests.Records;

/// <summary>Plays as somebody who has the month card and all that can be had only once.</summary>
internal sealed partial class Story
{
    /// <summary>Accepts gifts to members, prizes, and what is paid for a model that the player has.</summary>
    private const string MembersAnswers = "try PuzzleModelVipPanel/GetVipBtn; try FortuneVipPanel/HadBuyBtn; wait 1; "
        + "try RankListRewardPanelF1/ClaimBtn; try GraffitiChamberEndExchangePanel/button; try CombosPopEndExchangePanel/SellBtn; wait 1; "
        + "try CommonDialog/CancelBtnObj; try CommonDialog/YesBtnObj; wait 1";

    /// <summary>The purse stays as it was, so that pages differ only by what is owned.</summary>
    private void OwnAll()
    {
        script = new(Game.App, window: null);
        GoHome();
        var purse = GoodItemsManager.Instance.GetAllNeedsSynGoodsList().ToDictionary(goods => goods, PlayerDataManager.Instance.GetGoods);
        if (!PlayerDataManager.Instance.IsVipInEffect()) Play(KillScenes.Named("month card").Setup);
        FullCollection.GiveTo(Game);
        Game.App.Get<GameWatch>().ForgetRefusals();
        Game.Restart();
        script = new(Game.App, window: null);
        Greet();
        foreach (var (goods, count) in purse.Where(goods => PlayerDataManager.Instance.GetGoods(goods.Key) != goods.Value))
            Purse.Set(goods, count);
        Game.App.RunUntilIdle();
    }

    /// <summary>What members are greeted with may cover a page; then the step begins anew after an answer.</summary>
    private bool TryPlay(string step)
    {
        try
        {
            Play(step);
            return true;
        }
        catch (InvalidOperationException)
        {
            Greet();
            Play(MembersAnswers);
            return false;
        }
    }
}
