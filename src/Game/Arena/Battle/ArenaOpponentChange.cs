/*
 * Turns a tap into a free request, a paid request or a message, depending on how many changes the
 * match has had. The owner passes itself and that count to Show, which must run first because taps
 * and answers both use the owner. A request goes out through ArenaManager and its answer returns
 * by OpponentAnswered to OnChanged, which takes the new count from the reply and calls Show again.
 * The count is not raised locally, so the button follows the server.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The button that brings another opponent: first for nothing, then at rising prices, and at last not any more.</summary>
public sealed class ArenaOpponentChange : Component
{
    private readonly PurchasePause pause = new(seconds: 1);

    private ArenaBattlePanel screen = null!;
    private int changes;

    public Text CountText = null!;
    public SceneObject PriceObj = null!;
    public RewardPicture PriceIcon = null!;
    public Text PriceText = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Falls below 0 once changes are paid for: 2 free and 3 made give -1. The number is on view
    /// only while it is above 0.
    /// </summary>
    private int FreeLeft => Arena.FreeRefreshReplaceOpponent - changes;

    public void Show(ArenaBattlePanel owner, int changesMade)
    {
        (screen, changes) = (owner, changesMade);
        var isOver = changes >= Arena.MaxRefreshOpponentCount();
        CountText.Owner.SetActive(FreeLeft > 0);
        CountText.Text = $"{Texts.Get(TextId.ResultFree)} ({FreeLeft}/{Arena.FreeRefreshReplaceOpponent})";
        PriceObj.SetActive(FreeLeft <= 0);
        // At the limit there is no next change, so the price of the last one stays on view: with 5
        // allowed and 5 made, PriceOf(4) is asked. A null price leaves the icon and text
        // untouched.
        if (PriceOf(isOver ? changes - 1 : changes) is { } price) ShowPrice(price);
        Get<Button>()!.Interactable = !isOver;
    }

    protected override void OnStart() =>
        this.Listen(Arena.OpponentAnswered, OnChanged);

    /// <param name="change">Which change of the match, from 0.</param>
    private static GoodsItemData? PriceOf(int change) => Arena.GetRefreshOpponentConsume(change - Arena.FreeRefreshReplaceOpponent);

    private void ShowPrice(GoodsItemData price)
    {
        PriceIcon.ShowGoods(price.Type);
        PriceText.Text = Texts.Number(price.Count);
    }

    private void OnClick()
    {
        // The pause starts when a new opponent arrives, so a quick second tap does not spend
        // another change.
        if (pause.IsRunning) return;

        if (screen.IsSettlement) ArenaDialogs.Tell(TextId.ArenaCounting);
        else if (FreeLeft > 0) Arena.RequestRefreshOpponentData();
        else Pay();
    }

    private void Pay()
    {
        if (PriceOf(changes) is not { } price) return;

        // Pay is its own callback, so a run after the offer looks up the price and the balance
        // again.
        if (Player.CanPay(price.Type, price.Count)) Arena.RequestRefreshOpponentData();
        else ArenaShortage.Offer(price.Type, price.Count, Pay);
    }

    private void OnChanged(RemoteCallBackState state, ArenaRequestRefreshOpponentParse? reply)
    {
        if (screen.TellIfOver(reply?.code)) return;
        if (reply?.code == NetWorkErrorCode.ARNEA_SWITCH_NO_TIMES) ArenaDialogs.Tell(TextId.ArenaNoMoreOpponents);
        else if (reply?.code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) ArenaDialogs.Tell(TextId.ShopTooFewCoins);
        else if (reply is { code: not NetWorkErrorCode.OK }) RequestDialogs.Tell(Texts.Failure(reply.code));
        // Failures end here after their message, and a reply without an opponent ends here too, so
        // neither alters the count.
        if (reply is not { code: 0, data: { opponent: { } opponent } change }) return;

        pause.Start();
        screen.ShowOpponent(opponent);
        // The replied count includes this change, while PriceOf counts from 0. With 2 free, a
        // reply of 3 asks PriceOf(2), the first paid price; a null result is reported as free.
        var paid = PriceOf(change.switchOpponentTime - 1);
        Show(screen, change.switchOpponentTime);
        Report(paid);
    }

    /// <summary>Changes for diamonds are not reported.</summary>
    private static void Report(GoodsItemData? paid)
    {
        if (paid is not null && paid.Type != GoodsType.Coin) return;

        OstrelMgr.Instance.SendAfData(paid is null ? "Arena_refresh_free" : "Arena_refresh_coin", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_refresh, paid is null ? 1 : 2, paid?.Count ?? 0);
    }
}
