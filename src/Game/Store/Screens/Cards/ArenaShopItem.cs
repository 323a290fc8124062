/*
 * Shows what a param stands for, either a row of the shop with its price and remaining purchases
 * or the entry to past seasons, and opens the matching dialog on a tap. Init chooses between the
 * two and runs again when the arena reports a change to the same row. A change of goods refreshes
 * only the remaining count.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>One row of the arena's token shop, or the way to the kits of past seasons.</summary>
public sealed class ArenaShopItem : ShopCard
{
    private ArenaShopItemDataParam param = new(null);

    public Image ArenaTier = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Init(ArenaShopItemDataParam? param)
    {
        if (param is null) return;
        this.param = param;
        ShowAvailable(IsCanExchange());
        // Clears the marks of the previous content, because ShowRow sets them only for goods that
        // belong to a character.
        ShowMarks(-1, 0);
        ArenaTier.Owner.SetActive(false);
        if (param.IsLastSeasonsKit) ShowPastSeasons(Arena.GetLastSeasonKitIds());
        else if (param.ArenaShopItemData is { } row) ShowRow(row);
    }

    /// <summary>
    /// Only a row that says false is barred; a param without a row passes.
    /// </summary>
    public bool IsCanExchange() => param.IsLastSeasonsKit || param.ArenaShopItemData?.isCanExchagne != false;

    public void RefreshBuyTimesInfo()
    {
        if (param.ArenaShopItemData is not { } row) return;
        var leftInAll = row.totalBuyLimit - Arena.GetArenaShopWeeklyHasBuyTotalCountById(row.id);
        var leftThisWeek = row.weekBuyLimit - Arena.GetArenaShopWeeklyHasBuyCountById(row.id);
        // The tighter limit wins: 10 in all with 4 bought leaves 6, 3 a week with 1 bought leaves
        // 2, and the card shows 2.
        ShowNote(Texts.Labelled(TextId.StoreLeftInAll, Math.Min(leftInAll, leftThisWeek)));
    }

    public void OnClickBuy()
    {
        if (param.IsLastSeasonsKit) OpenPastSeasons();
        else if (!IsCanExchange()) Panels.ShowToast(Texts.Get(TextId.StoreNotAvailable), yPos: -300);
        else if (param.ArenaShopItemData is { } row)
        {
            var dialog = row.itemType == ArenaShopItemType.Charactor_Piece
                ? GameState.ArenaStoreBuyCharactorPieceConfirmDialogPanel
                : GameState.ArenaStoreBuyConfirmDialogPanel;
            Panels.ShowUIWithInputData(dialog, UIGroup.SECOND, param);
        }
    }

    protected override void OnCreated()
    {
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshBuyTimesInfo());
        this.Listen(Arena.ShopItemChanged, row =>
        {
            // The copy replaces the row alone and keeps the param's other flags.
            if (row.id == param.ArenaShopItemData?.id) Init(param with { ArenaShopItemData = row });
        });
    }

    private void OpenPastSeasons()
    {
        // Without arena data the panel waits for a request, whose reply calls this method again.
        // It stops there if no season came or the card was destroyed meanwhile.
        if (Arena.ArenaData is not null) TryShow(GameState.ArenaLastSeasonsStorePanel, UIGroup.FIRST);
        else Arena.RequestBattleAreaGlobalData(season =>
        {
            if (season is not null && !IsDestroyed) OpenPastSeasons();
        });
    }

    private void ShowPastSeasons(List<int> kits)
    {
        // The whole card disappears when there is no past season; otherwise it shows the last kit
        // in the list.
        Owner.SetActive(kits.Count > 0);
        if (kits.Count == 0) return;
        ShowKit(Texts.Get(TextId.StorePastSeasons), (Kit)kits[^1]);
        ShowPrice(Texts.Get(TextId.CharacterGo));
    }

    private void ShowRow(ArenaShopItemData row)
    {
        var goods = (GoodsType)row.itemID;
        ShowGoods(NameOf(goods), IconOf(goods), row.itemNum);
        if (CharacterDataManager.Instance.GetCharacterDataById(Arena.GetArenaShopGoodsCharacterId(row.id)) is { } character)
            ShowMarks((int)character.RarityLevel, character.SpecialId);

        RefreshBuyTimesInfo();
        // A row from an arena below the server's current one costs its earlier-season price. Only
        // the first entry of the price is shown, and an empty one leaves the label as it is.
        if (Team(row.arenaId < Arena.ServerArenaId ? row.frontSeasonItemPrice : row.itemPrice) is [var price, ..])
            ShowPrice($"{price.Count}", price.Type);

        ArenaTier.Sprite = Arena.GetSpriteByTierId(Arena.GetUnlockNeedPlayerRank(row.id));
        // A row whose rank has no sprite shows no tier badge.
        ArenaTier.Owner.SetActive(ArenaTier.Sprite != null);
    }
}
