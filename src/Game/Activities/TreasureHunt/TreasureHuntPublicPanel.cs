using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Announces the treasure hunt; players who own its kit hear of the coins that the caves pay instead.</summary>
public sealed class TreasureHuntPublicPanel : EventPosterPanel
{
    public Text PosterText = null!;

    protected override void OnStart()
    {
        base.OnStart();
        if (!TreasureHuntManager.Instance.IsUnlockAll()) return;

        KitImage.ShowGoods(GoodsType.FCoin);
        KitNameText.Text = OfferUi.NameOf(GoodsType.FCoin);
        PosterText.Text = Texts.Get(TextId.HuntFindCoins);
    }
}
