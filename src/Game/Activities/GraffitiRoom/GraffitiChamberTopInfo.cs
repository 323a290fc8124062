using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>The strip above the graffiti room: the brushes, and the way to more.</summary>
public sealed class GraffitiChamberTopInfo : EventTopInfo
{
    /// <summary>Where brushes are counted.</summary>
    public SceneObject BushIconObj = null!;

    private static GraffitiChamberManager Room => GraffitiChamberManager.Instance;

    public override SceneObject PlaceOf(GoodsType goods) => goods == GoodsType.TuYa_Brush ? BushIconObj : base.PlaceOf(goods);

    private void OnCouponAddIconClick()
    {
        if (!Room.IsActivated()) ActivityDialogs.ShowEnded();
        else if (Room.IsUnlockedAllKit()) HomeUi.Tell(Texts.Get(TextId.NothingToBuy));
        else if (Room.Data is not null) GraffitiOffers.SellPack();
    }
}
