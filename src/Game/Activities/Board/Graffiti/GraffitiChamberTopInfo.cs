using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Board;

/// <summary>The strip above the graffiti room: the brushes, and the way to more.</summary>
public sealed class GraffitiChamberTopInfo : Component
{
    /// <summary>Where brushes are counted.</summary>
    public SceneObject BushIconObj = null!;

    private static GraffitiChamberManager Room => GraffitiChamberManager.Instance;

    private void OnCouPonAddIconClick()
    {
        if (!Room.IsActived()) ActivityDialogs.ShowEnded();
        else if (Room.Data is not null && !Room.IsUnlockedAllKit()) GraffitiOffers.SellPack();
    }
}
