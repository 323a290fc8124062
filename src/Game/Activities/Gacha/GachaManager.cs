using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha.</summary>
public sealed class GachaManager : PendingKitActivity<GachaManager>
{
    [Pending("gacha")]
    public void SetFromKitAndUI(Kit kit, GameState screen)
    {
    }

    [Pending("gacha")]
    public void ShowCrystalCharactorGuideDialog(int step, Vector3 handPos, SceneObject mask, Action callBack)
    {
    }

    [Pending("gacha")]
    public List<int> kitIds { get; } = [];

    [Pending("gacha")]
    public bool IsOpenFromGacha;

    [Pending("gacha")]
    public bool CanShowGachaGuideCharactorPanel() => false;

    [Pending("gacha")]
    public bool IsGachaGuideFinished() => false;
}
