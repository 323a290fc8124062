using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Arena;

/// <summary>Sells a model, a character's next form or goods of the arena outside its shop.</summary>
public sealed class ArenaBuyKitPanel : ArenaBuyDialog
{
    private UnLockData offer = new();

    protected override int ShopId => Row?.Id ?? 0;

    private CharactorData? Character =>
        offer.arenaType == ArenaBuyType.Charactor ? CharactorDataManager.Instance.GetCharactorDataById(offer.Id) : null;

    /// <summary>None when the character has both.</summary>
    private CharactorLevel NextForm => Character is not { } character || character.IsAllLevelUnLocked() ? CharactorLevel.None
        : character.IsUnLockedByLevel(CharactorLevel.First) ? CharactorLevel.Second
        : CharactorLevel.First;

    private ArenaShop_ArenaShop? Row => offer.arenaType == ArenaBuyType.Goods
        ? LocalModelManager.Instance.ArenaShop_ArenaShop.GetBeanById(offer.Id)
        : Arena.GetArenaShopArenaShop(offer.Id, offer.arenaType, NextForm);

    public override void Init(object? data)
    {
        if (data is not UnLockData wanted) return;

        offer = wanted;
        Describe();
    }

    protected override void Describe()
    {
        ShowItem();
        ShowTerms(offer.unlockConditions_1, PriceOfRow());
    }

    protected override void OnClickBuyKit()
    {
        if (offer.arenaType == ArenaBuyType.Charactor && NextForm == CharactorLevel.None) return;

        // Pieces can't be swapped for, and the server would only say the same.
        if (NextForm == CharactorLevel.Second && !Price.IsMet) TellConditions();
        else base.OnClickBuyKit();
    }

    /// <summary>The row knows the price of a past season, which the caller may not.</summary>
    private GoodsItemData? PriceOfRow()
    {
        if (offer.arenaType == ArenaBuyType.Charactor && NextForm == CharactorLevel.None) return null;
        return Row is { } row ? Arena.PriceOf(row) : new(offer.unlockConditionsType_2, offer.unlockConditions_2);
    }

    private void ShowItem()
    {
        BuyText.Text = Texts.Get(offer.arenaType == ArenaBuyType.Goods ? TextId.StoreExchange : TextId.CharacterUnlock);
        if (offer.arenaType == ArenaBuyType.KitLevel)
        {
            NameText.Text = OfferUi.LevelName((PuzzleName)offer.Id);
            Picture.ShowLevel((PuzzleName)offer.Id);
        }
        else if (Character is { } character)
        {
            NameText.Text = character.GetName(NextForm);
            var bundle = CharactorPictures.Card(character, NextForm);
            Picture.ShowBundle(bundle, bundle);
        }
        else if (Row is { } row)
        {
            NameText.Text = OfferUi.NameOf((GoodsType)row.ItemID);
            Picture.ShowGoods((GoodsType)row.ItemID);
        }
    }
}
