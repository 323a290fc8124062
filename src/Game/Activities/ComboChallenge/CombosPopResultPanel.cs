/*
 * Shows the score and items of a run, then settles its gift. Init fills the screen from the result
 * and adds the card bonus after a delay. Both gift buttons go through Choose, and OnChosen acts on
 * the server's verdict: success leads through Finish and the flight of the items to Leave, while a
 * shortage keeps the panel open for another choice. These steps share isWaiting, which blocks a
 * second choice while one is under way and after the gift is settled.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The end of a combo run: what it has earned, and more of it for a price.</summary>
public sealed class CombosPopResultPanel : DataPanelBase
{
    private const float CardDelay = 1.5f;
    private const float FlightDelay = 0.8f;

    private CombosPopResultsSyncData result = new();
    private bool isWaiting;

    public Text TitleText = null!;
    public SceneObject Confetti = null!;
    public Text ScoreText = null!;
    public SceneObject VipObj = null!;
    public SceneObject Gift = null!;
    public Text AddPercent = null!;
    public SceneObject CoinBtnObj = null!;
    public Text CoinNumText = null!;
    public SceneObject DiamondBtnObj = null!;
    public Text DiamondNumText = null!;
    public SceneObject DeclineBtn = null!;
    public Text DeclineText = null!;

    /// <summary>Where the items go.</summary>
    public SceneObject EndPosObj = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    private static bool IsTimeOver => ComBosPuzzleManager.Instance.GetLeftTime() <= 0;

    public override void Init(object? data)
    {
        // Data of another type, or null, keeps the present result, so the later steps always have
        // an object to read.
        result = data as CombosPopResultsSyncData ?? result;
        TitleText.Text = Texts.Get(IsTimeOver ? TextId.CombosTimeIsUp : TextId.CombosScore);
        Confetti.SetActive(!IsTimeOver);
        foreach (var row in Owner.GetAllBelow<ComboGradeRow>(true)) row.Show(result.combosPopData);
        Animate.Int(ScoreText, () => 0, score => ScoreText.Text = Texts.Number(score), result.score, 1);
        Count(result.basePops);
        ShowGift(result.giftData);
        VipObj.SetActive(false);
        // The base items are counted before this, and the bonus goes onto the same counters, so
        // the player sees it as an addition.
        if (result.vipPops.Count > 0) CallLater(AddCardBonus, CardDelay);
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    private void Count(List<CombosPopItemData> items)
    {
        foreach (var counter in Owner.GetAllBelow<ComboCounter>(true)) counter.Add(items);
    }

    private void AddCardBonus()
    {
        VipObj.SetActive(true);
        Count(result.vipPops);
    }

    private void ShowGift(CombosPopGiftContent gift)
    {
        Gift.SetActive(gift.giftType != CombosGiftType.None);
        CoinBtnObj.SetActive(gift.giftType == CombosGiftType.Coins);
        DiamondBtnObj.SetActive(gift.giftType == CombosGiftType.Diamonds);
        // Both labels get the price, since at most one of their buttons is visible.
        CoinNumText.Text = DiamondNumText.Text = Texts.Number(gift.giftPriceVal);
        AddPercent.Text = $"+{Texts.Percent(gift.giftRate)}";
        // Reads what this method has set on Gift above; without a gift the declining button
        // becomes a plain OK.
        DeclineText.Text = Texts.Get(Gift.ActiveSelf ? TextId.CombosNoGift : TextId.DialogOk);
    }

    private void OnGetGiftBtnCallBack() => Choose(result.giftData.giftType);

    private void OnGiveUpGiftBtnCallBack() => Choose(CombosGiftType.None);

    private void Choose(CombosGiftType type)
    {
        if (isWaiting) return;

        isWaiting = true;
        Combos.TakeGift(type, OnChosen);
    }

    /// <summary>The verdict is the code inside the answer.</summary>
    private void OnChosen(NetReply<CombosPopGetGiftBagData> reply)
    {
        // Allows another choice after a shortage or a failed request; Finish sets it again.
        isWaiting = false;
        // A refused request leaves the run once the player has been told; another failure passes
        // null and stays here.
        if (!ActivityDialogs.Accept(reply, reply.IsRefused ? ComBosPuzzleManager.Instance.Leave : null)) return;

        var (answer, price) = (reply.Data!, result.giftData.giftPriceVal);
        switch (answer.code)
        {
            case NetWorkErrorCode.OK:
                Finish(answer, price);
                break;
            case NetWorkErrorCode.USER_RESOURCE_NOTENOUGH:
                // TakeGift has adopted the coins in the reply by now, so the gap is current: a
                // price of 500 with 320 held offers 180.
                CoinShortage.Offer(price - PlayerDataManager.Instance.GetGoods(GoodsType.Coin));
                break;
            case NetWorkErrorCode.USER_DIAMOND_NOTENOUGH:
                DiamondPayment.Offer(price);
                break;
            default:
                ActivityDialogs.Tell(Texts.Failure(answer.code), ComBosPuzzleManager.Instance.Leave);
                break;
        }
    }

    private void Finish(CombosPopGetGiftBagData answer, int price)
    {
        // Stays set until the panel goes, so that no button sends a second choice while the items
        // fly.
        isWaiting = true;
        // The event gets giftType plus 1, and a declined gift reports 1 in place of its price.
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.event_combo_gift, (int)answer.giftType + 1, answer.giftType == CombosGiftType.None ? 1 : price);
        DeclineBtn.SetActive(false);
        if (answer.giftType == CombosGiftType.None)
        {
            FlyItems();
            return;
        }

        Gift.SetActive(false);
        // Adds the gift's items to the counters; FlightDelay then leaves time to see them before
        // the flight.
        Count(answer.popsItem);
        HomeUi.PlaySound("reward");
        CallLater(FlyItems, FlightDelay);
    }

    /// <summary>
    /// Leave is handed to the flight rather than called here, so the panel is not left before the
    /// items are shown.
    /// </summary>
    private void FlyItems() => ComboItemFlight.Show(result.basePops, EndPosObj.Position, Leave);

    /// <summary>A round that has ended during the run leaves no event to go back to; its items wait for the next one.</summary>
    private static void Leave()
    {
        if (Combos.IsActivated()) ComBosPuzzleManager.Instance.Leave();
        else ActivityDialogs.Tell(EndOfRound(), ComBosPuzzleManager.Instance.Leave);
    }

    private static string EndOfRound()
    {
        var player = PlayerDataManager.Instance;
        // TakeGift has adopted the counts in its reply, so these totals include the gift.
        return Texts.Get(TextId.CombosRoundEnded, player.GetGoods(GoodsType.COMBOS_Like), player.GetGoods(GoodsType.COMBOS_Heart),
            player.GetGoods(GoodsType.COMBOS_Star));
    }
}
