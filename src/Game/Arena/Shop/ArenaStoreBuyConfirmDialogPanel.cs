/*
 * Shows one row of the token shop and reacts when it is bought. Init keeps the row and refreshes
 * the dialog; Describe fills in terms, goods, the week's count and the character asked for. The
 * conditions Week and Character remember their results, which IsSwapOffered reads, so Describe has
 * to run before it. OnBought then thanks the player, reports the purchase and tells the arena's
 * listeners.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Sells a row of the token shop. Pieces of a second form also ask for the first one.</summary>
public sealed class ArenaStoreBuyConfirmDialogPanel : ArenaBuyDialog
{
    private const int TicketsFromArena = 10;
    private const int PurchaseReport = 2;
    private const int ManyIcons = 9;

    /// <summary>
    /// Starts as an empty row, so that ShopId can be read before Init has brought one.
    /// </summary>
    private ArenaShopItemData row = new();

    public Text CountText = null!;
    public Text HeldText = null!;
    public ArenaCondition Week = null!;
    public ArenaCondition Character = null!;

    protected override int ShopId => row.id;

    private GoodsType Goods => (GoodsType)row.itemID;

    private bool IsPiece => row.itemType == ArenaShopItemType.Charactor_Piece;

    public override void Init(object? data)
    {
        // Other data, or a parameter without a row, leaves the dialog as it was.
        if (data is not ArenaShopItemDataParam { ArenaShopItemData: { } wanted }) return;

        row = wanted;
        Refresh();
    }

    protected override void Describe()
    {
        ShowTerms(Arena.GetUnlockNeedPlayerRank(row.id), Arena.PriceOf(row));
        Picture.ShowGoods(Goods);
        NameText.Text = OfferUi.NameOf(Goods);
        CountText.Text = Texts.Times(row.itemNum);
        HeldText.Text = Texts.Get(TextId.CharacterOwned, Texts.Number(PlayerDataManager.Instance.GetGoods(Goods)));
        var bought = Arena.GetArenaShopWeeklyHasBuyCountById(row.id);
        // With a limit of 5, a count of 4 shows 4/5 and is met; 5/5 is unmet, as nothing is left
        // this week.
        Week.Show(Texts.Labelled(TextId.ArenaBoughtThisWeek, $"{bought}/{row.weekBuyLimit}"), bought < row.weekBuyLimit);
        ShowCharacter(CharacterDataManager.Instance.GetCharacterDataById(Arena.GetArenaShopGoodsCharacterId(row.id)));
    }

    /// <summary>A purchase that the server will refuse is not worth a swap.</summary>
    protected override bool IsSwapOffered() => Week.IsMet && (!Character.Owner.ActiveSelf || Character.IsMet) && base.IsSwapOffered();

    protected override void OnBought(ArenaShopExchangeData data)
    {
        UIManager.Instance.ShowToast(Texts.Get(TextId.StoreItsYours), yPos: -300);
        if (data.arenaShopBuyCount is { } count)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_shop, PurchaseReport, count.totalBuyNum, data.shopConfigId);
        if (Goods == GoodsType.DailyGacha_Ticket)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.system_gacha_ticket, TicketsFromArena, row.itemNum);
        // One icon flies for pieces and time tickets, nine for other goods, whatever amount was
        // bought.
        OfferUi.Fly([new(Goods, IsPiece || Goods == GoodsType.DailyGachaTimeTicket ? 1 : ManyIcons)]);
        Arena.Exchanged.Raise();
    }

    private void ShowCharacter(CharacterData? character)
    {
        // The first form is asked for only when these goods are the character's pieces for the
        // second. Without a character the comparison is false, so the condition is hidden and
        // IsSwapOffered passes over it.
        var isAsked = character?.GetRealPieceGoodsType(CharacterForm.Second) == Goods;
        Character.Owner.SetActive(isAsked);
        if (!isAsked) return;

        var form = CharacterForm.First;
        // The character can't be null here, because isAsked is true only when one was found.
        Character.Show(Texts.Get(TextId.CityNeedsCharacter, character!.GetName(form)), character.IsUnlockedByLevel(form));
    }
}
