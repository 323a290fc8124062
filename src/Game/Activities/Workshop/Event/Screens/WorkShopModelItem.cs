/*
 * Draws one model as a card and carries out the trade for it. Show keeps the model and picks the
 * buttons from ownership, finish status and the fragments still missing. Both trade buttons end in
 * Trade, directly or after a question about the price in coins, and its reply decides what is told
 * or reported. The card does not redraw itself after a trade; the tab does that when the manager
 * raises its events.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>A model, the fragments that it costs, and the button that fits: trade, pay for missing flowers, or build.</summary>
public sealed class WorkShopModelItem : Component
{
    private WorkShopLevel model = null!;
    /// <summary>
    /// True from the request until its reply, whatever the reply says, so a second tap cannot send
    /// another trade.
    /// </summary>
    private bool isTrading;

    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public WorkShopFragItem Part = null!;
    public SceneObject LockIcon = null!;
    public SceneObject FinishedMark = null!;
    public SceneObject UnlockBtn = null!;
    public SceneObject PayBtn = null!;
    public SceneObject MissingBtn = null!;
    public SceneObject BuildBtn = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    private PuzzleName Level => (PuzzleName)model.levelId;

    /// <summary>
    /// Counted afresh at each use, so it follows the player's current stock.
    /// </summary>
    private int MissingFlowers => model.fragmentList.Where(part => part.itemId == (int)GoodsType.WorkShopFlower).Sum(Missing);

    public void Show(WorkShopLevel shown)
    {
        model = shown;
        var (isOwned, isFinished) = (Manager.IsOwned(model), PlayerDataManager.Instance.GetFinishStatus(Level));
        Picture.ShowLevel(Level, isGray: !isFinished);
        NameText.Text = LevelNames.Of(Level);
        Part.ShowCopies(model.fragmentList, (row, part) => row.Show(part, isOwned));
        LockIcon.SetActive(!isOwned);
        FinishedMark.SetActive(isFinished);

        var canTrade = Manager.CanTrade(model);
        // Coins can replace flowers but no other kind. With a cost of 5 flowers and 3 of another
        // kind, owning 2 and 3 leaves 3 flowers to pay for; owning 2 and 1 makes this false, and
        // the missing button is shown instead.
        var lacksOnlyFlowers = MissingFlowers > 0 && model.fragmentList.TrueForAll(part =>
            part.itemId == (int)GoodsType.WorkShopFlower || Missing(part) == 0);
        BuildBtn.SetActive(isOwned && !isFinished);
        UnlockBtn.SetActive(canTrade);
        PayBtn.SetActive(!isOwned && !canTrade && lacksOnlyFlowers);
        MissingBtn.SetActive(!isOwned && !canTrade && !lacksOnlyFlowers);
    }

    /// <summary>Where a kind of fragments is counted; the card itself when its model costs none of them.</summary>
    public Vector3 CounterOf(int kind)
    {
        var row = Owner.GetAllBelow<WorkShopFragItem>().FirstOrDefault(part => part.Kind == kind);
        return row == null ? Owner.Position : row.Icon.Owner.Position;
    }

    /// <summary>
    /// Clamped at zero, so a surplus of one kind cannot offset a lack of another in the sum.
    /// </summary>
    private static int Missing(CBagItem part) => Math.Max(part.itemNum - DrawGoods.CountOf((GoodsType)part.itemId), 0);

    private void OnClickBuild() => PuzzleManager.Instance.StartPuzzle(Level);

    private void OnClickUnlock() => Trade(flowerCoins: 0);

    private void OnClickPay()
    {
        // The price is fixed when the question opens: 3 missing flowers at 20 coins each would ask
        // for 60, and that same sum goes into the trade.
        var coins = MissingFlowers * Manager.GetFragmentPrice(GoodsType.WorkShopFlower);
        var question = Texts.Get(TextId.WorkshopPayFlowers, MissingFlowers, Texts.Get(TextId.WorkshopFlowers), coins);
        HomeUi.Ask(question, () =>
        {
            // The balance is checked only after the player agrees. Once coins are bought,
            // OnClickPay starts over, with the flowers counted again and a new question.
            if (DrawGoods.CountOf(GoodsType.Coin) < coins) WorkShopPayment.OfferCoins(coins, OnClickPay);
            else Trade(coins);
        }, height: 150);
    }

    private void Trade(int flowerCoins)
    {
        if (isTrading) return;
        isTrading = true;
        Manager.RequestExchangeModel(Level, flowerCoins, reply =>
        {
            isTrading = false;
            if (reply.Code == NetWorkErrorCode.WORKSHOP_MATERIAL_NOTENOUGH) TellTooFew(paysForFlowers: flowerCoins > 0);
            else if ((reply.Code == NetWorkErrorCode.BUSINESS_ERROR || WorkShopManager.Accept(reply)) && flowerCoins > 0)
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_workshop_redeem_flower, flowerCoins);
        });
    }

    /// <summary>The refusal has brought the true counts of fragments. If those suffice, the coins were spent on another device.</summary>
    private void TellTooFew(bool paysForFlowers)
    {
        // Flowers are passed over when coins were to cover them. If only flowers are missing then,
        // Find returns null and the message names coins; otherwise it names the first kind that is
        // short.
        var part = model.fragmentList.Find(part => Missing(part) > 0 && !(paysForFlowers && part.itemId == (int)GoodsType.WorkShopFlower));
        HomeUi.Tell(GoodItemsManager.Instance.TooFew((GoodsType?)part?.itemId ?? GoodsType.Coin));
    }
}
