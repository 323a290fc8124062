using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The gacha's poster in the parade, with a way there.</summary>
public sealed class AnniversaryGachaPage : Component
{
    public SceneObject Kits = null!;

    protected override void OnEnabled() => GachaKitView.ShowAll(Kits);

    private void OnGoBtnClick() => UIManager.Instance.GoTo(GameState.GachaPanel);
}
