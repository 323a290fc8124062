/*
 * Runs the purchase of one shop row, with a swap of tokens in front of it where that closes the
 * gap. A subclass names the row and shows the offer in Describe, for which ShowTerms sets rank,
 * price and swap. A click then sends either the swap or the purchase, never both. The replies come
 * through ArenaManager's events: a purchase closes the dialog, while a swap only refreshes it, and
 * the player has to click again to buy.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// Confirms a purchase with arena tokens. Missing tokens of past seasons can be swapped for first. What is shown here only informs: the
/// server decides.
/// </summary>
public abstract class ArenaBuyDialog : DataPanelBase
{
    /// <summary>
    /// Worked out by ShowPrice; 0 while no swap is on offer.
    /// </summary>
    private int tokensToSwap;
    private bool hasAsked;

    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public Button BuyBtn = null!;
    public Text BuyText = null!;
    public ArenaTierController Tier = null!;
    public ArenaCondition Rank = null!;
    public ArenaCondition Price = null!;
    public Image PriceIcon = null!;
    public SceneObject RankHelp = null!;
    public SceneObject Swap = null!;
    public Text SwapFrom = null!;
    public Text SwapTo = null!;

    protected static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>The row of the shop that is for sale; 0 for none.</summary>
    protected abstract int ShopId { get; }

    public override void Reset()
    {
    }

    /// <summary>Shows the offer and what the player has.</summary>
    protected abstract void Describe();

    /// <summary>Runs again after every reply.</summary>
    protected void Refresh()
    {
        Describe();
        // Looks at every condition below the dialog, including those a subclass adds. Describe has
        // to come first, since it brings them up to date.
        var isMissing = Owner.GetAllBelow<ArenaCondition>().Exists(condition => !condition.IsMet);
        // A possible swap keeps the button bright, because the click then leads to the swap.
        BuyBtn.IsFaded = isMissing && !IsSwapOffered();
    }

    /// <summary>
    /// Decides both the look of the button and what a click does, so an override changes the two
    /// together.
    /// </summary>
    protected virtual bool IsSwapOffered() => tokensToSwap > 0;

    protected virtual void OnBought(ArenaShopExchangeData data)
    {
    }

    protected override void OnCreated()
    {
        this.Listen(Arena.ShopExchangeAnswered, OnExchange);
        this.Listen(Arena.TokenExchangeAnswered, OnSwap);
    }

    protected void ShowTerms(int tier, GoodsItemData? price)
    {
        Tier.SetData(tier);
        // Must come before ShowPrice, which offers a swap only if Rank is met.
        Rank.Show(Texts.Get(TextId.ArenaNeedsRank, Arena.GetTierNameById(tier)), Arena.FrontSeasonArenaLevel >= tier);
        RankHelp.SetActive(!Rank.IsMet);
        Price.Owner.SetActive(price is not null);
        if (price is not null) ShowPrice(price);
    }

    /// <summary>
    /// The conditions aren't checked here: without a swap the request goes out and the server may
    /// refuse it.
    /// </summary>
    protected virtual void OnClickBuyKit()
    {
        if (IsSwapOffered()) OfferSwap();
        else Buy();
    }

    protected void TellConditions(Action? then = null) => ArenaDialogs.Tell(TextId.ArenaConditionsNotMet, then: then);

    /// <summary>
    /// Null for a missing reply and for codes without words of their own; callers then offer a
    /// retry if there was a reply at all.
    /// </summary>
    private static int? RefusalText(int? code) => code switch
    {
        NetWorkErrorCode.ARNEA_UNLOCKNEEDPLAYERRANKD or NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT
            or NetWorkErrorCode.USER_RESOURCE_NOTENOUGH or NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH => TextId.ArenaConditionsNotMet,
        NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4 => TextId.CharacterNeedsPieces,
        NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH => TextId.ArenaShopItemGone,
        NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH => TextId.ShopLimitReached,
        NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH => TextId.StoreNotAvailable,
        NetWorkErrorCode.GOODS_BUY_CHARACTOR_NOT_UNLOCKED => TextId.ArenaCharacterLocked,
        _ => null,
    };

    private void ShowPrice(GoodsItemData price)
    {
        var held = Arena.GetGoodsCount(price.Type, false);
        var missing = price.Type == GoodsType.BattleAreaToken2 ? price.Count - held : 0;
        // Only the whole gap can be swapped. For a price of 100 with 70 held, 30 are missing: 45
        // current tokens allow a swap of 30, but 20 allow none. With 120 held the gap is -20,
        // which gives 0.
        tokensToSwap = missing > 0 && Rank.IsMet && Arena.GetCurrentTokens() >= missing ? missing : 0;
        PriceIcon.Sprite = RewardPicture.IconOf(price.Type);
        Price.Show($"{Texts.Times(price.Count)} · {Texts.Get(TextId.CharacterOwned, held)}", held >= price.Count);
        Swap.SetActive(tokensToSwap > 0);
        // One token is swapped for one, so both sides show the same number.
        SwapFrom.Text = SwapTo.Text = Texts.Number(tokensToSwap);
    }

    private void Buy()
    {
        hasAsked = true;
        Arena.RequestShopExchange(ShopId);
    }

    private void OfferSwap()
    {
        var (tokens, classicTokens) = (Texts.Get(TextId.ArenaTokens), Texts.Get(TextId.ArenaClassicTokens));
        HomeUi.Ask(Texts.Get(TextId.ArenaSwapQuestion, tokens, tokensToSwap, classicTokens, tokensToSwap),
            SendSwap, yesText: Texts.Get(TextId.StoreExchange), height: 140);
    }

    private void SendSwap() => Arena.RequestTokenExchangeToken2(tokensToSwap);

    private void OnExchange(RemoteCallBackState state, ArenaRequestShopExchangeParse? reply)
    {
        // A dialog that has closed since may have asked for it.
        if (!hasAsked) return;

        // A purchase counts only with success, an OK code and data; OnBought runs before the
        // dialog closes.
        if (state == RemoteCallBackState.SUCCESS && reply is { code: NetWorkErrorCode.OK, data: { } bought })
        {
            OnBought(bought);
            OnClickClose();
            return;
        }

        Refresh();
        // A known refusal closes the dialog once it has been read, while other codes offer to send
        // the purchase again. Without a reply only the refresh above happens.
        if (RefusalText(reply?.code) is { } text) ArenaDialogs.Tell(text, then: OnClickClose);
        else if (reply is not null) RequestDialogs.AskToRetry(TextId.RequestFailed, Buy);
    }

    private void OnSwap(RemoteCallBackState state, ArenaRequestTokenExchangeToken2Parse? reply)
    {
        if (state == RemoteCallBackState.SUCCESS && reply is { code: NetWorkErrorCode.OK }) Refresh();
        else if (RefusalText(reply?.code) is { } text) ArenaDialogs.Tell(text);
        else if (reply is not null) RequestDialogs.AskToRetry(TextId.RequestFailed, SendSwap);
    }

    private void OnTierDesBtnClick() =>
        HomeUi.Tell(Texts.Get(TextId.ArenaRankCounts, Arena.GetTierNameById(Arena.FrontSeasonArenaLevel)));

    /// <summary>
    /// Closes by fixed names, not by the dialog's own, so a subclass shown under another GameState
    /// has to be added here.
    /// </summary>
    private void OnClickClose() => HomeUi.Close(
        GameState.ArenaBuyKitPanel, GameState.ArenaStoreBuyConfirmDialogPanel, GameState.ArenaStoreBuyCharactorPieceConfirmDialogPanel);
}
