using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>Opens the payment sheet, which is no panel, in place of the panel that precedes it on some channels.</summary>
public sealed class StorePlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.ConfirmBuyProductPanel || PanelTable.HasTemplate(state)) return false;
        PayMgr.Instance.BuyProduct(PayProductEnum.Diamond_380, PurchaseEnterType.Store_Purchase, true, true);
        return true;
    }
}
