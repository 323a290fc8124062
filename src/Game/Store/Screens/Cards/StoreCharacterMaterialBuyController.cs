using Brenvale.Game.Characters;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>A pack of character materials that can be bought once a day or once a week.</summary>
public sealed class StoreCharacterMaterialBuyController : StorePackItem
{
    public bool IsWeekly;

    public override void BuyClickHandler()
    {
        var seconds = (int)TimeSpan.FromDays(IsWeekly ? 7 : 1).TotalSeconds;
        if (CharacterDataManager.Instance.IsCanBuy(IdOf(Product), seconds)) base.BuyClickHandler();
        else Tell(Texts.Get(IsWeekly ? TextId.StoreBoughtThisWeek : TextId.StoreBoughtToday));
    }
}
