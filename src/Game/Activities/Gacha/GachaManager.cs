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

    public Action? OnGetPlayerCloseAction;

    [Pending("gacha")]
    public bool CanShowGachaGuideCharactorPanel() => false;

    [Pending("gacha")]
    public bool IsGachaGuideFinished() => false;

    [Pending("gacha")]
    public bool IsCharactorActived(int charId) => false;

    [Pending("gacha")]
    public List<int> Chars { get; } = [];

    [Pending("gacha")]
    public void EnterRecordFromUI(ShowGachaFromUIType from)
    {
    }

    [Pending("gacha")]
    public int guideType => 0;

    [Pending("gacha")]
    public bool IsGachaPieceGuideFinished() => true;

    [Pending("gacha")]
    public bool IsGachaCrystalGuideFinished() => true;

    [Pending("gacha")]
    public void FinishedGachaPieceGuide()
    {
    }

    [Pending("gacha")]
    public void FinishedGachaCrystalGuide()
    {
    }
}
