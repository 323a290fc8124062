using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Arena;

/// <summary>Sells a model or a character's next form of the arena outside its shop.</summary>
public sealed class ArenaBuyKitPanel : ArenaBuyDialog
{
    private UnlockData offer = new();

    protected override int ShopId => Row?.Id ?? 0;

    private CharacterData? Character =>
        offer.ArenaType == ArenaBuyType.Charactor ? CharacterDataManager.Instance.GetCharacterDataById(offer.Id) : null;

    /// <summary>None when the character has both.</summary>
    private CharacterForm NextForm => Character is not { } character || character.IsAllLevelUnlocked() ? CharacterForm.None
        : character.IsUnlockedByLevel(CharacterForm.First) ? CharacterForm.Second
        : CharacterForm.First;

    private ArenaShop_ArenaShop? Row => Arena.GetArenaShopArenaShop(offer.Id, offer.ArenaType, NextForm);

    public override void Init(object? data)
    {
        if (data is not UnlockData wanted) return;

        offer = wanted;
        Refresh();
    }

    protected override void Describe()
    {
        ShowItem();
        ShowTerms(offer.FirstCondition, PriceOfRow());
    }

    protected override void OnClickBuyKit()
    {
        if (offer.ArenaType == ArenaBuyType.Charactor && NextForm == CharacterForm.None) return;

        // Pieces can't be swapped for, and the server would only say the same.
        if (NextForm == CharacterForm.Second && !Price.IsMet) TellConditions();
        else base.OnClickBuyKit();
    }

    /// <summary>The row knows the price of a past season, which the caller may not.</summary>
    private GoodsItemData? PriceOfRow()
    {
        if (offer.ArenaType == ArenaBuyType.Charactor && NextForm == CharacterForm.None) return null;
        return Row is { } row ? Arena.PriceOf(row) : new(offer.SecondConditionType, offer.SecondCondition);
    }

    private void ShowItem()
    {
        BuyText.Text = Texts.Get(TextId.CharacterUnlock);
        if (offer.ArenaType == ArenaBuyType.KitLevel)
        {
            NameText.Text = OfferUi.LevelName((PuzzleName)offer.Id);
            Picture.ShowLevel((PuzzleName)offer.Id);
        }
        else if (Character is { } character)
        {
            NameText.Text = character.GetName(NextForm);
            var bundle = CharacterPictures.Card(character, NextForm);
            Picture.ShowBundle(bundle, bundle);
        }
    }
}
