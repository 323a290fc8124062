using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The gacha's poster in the parade, with a way there.</summary>
public sealed class AnniversaryGachaPage : Component
{
    public SceneObject Kits = null!;

    protected override void OnEnabled() => GachaKitView.ShowAll(Kits);

    private void OnGoBtnClick()
    {
        GachaManager.Instance.Origin.EnterRecordWithWayBack(
            () => AnniversaryManager.Instance.ShowAnniversaryUIByType(AnniversaryUIType.Gacha));
        HomeUi.Close(GameState.AnniversaryMainPanel);
        UIManager.Instance.ShowUI(GameState.GachaPanel);
    }
}
