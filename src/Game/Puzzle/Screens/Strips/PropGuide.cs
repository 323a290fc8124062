using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The forced guide step that introduces an activity's prop.</summary>
internal static class PropGuide
{
    public static void Show(GuideIdType guide, SceneObject button, int message, Action onClose) =>
        GuideHelper.Instance.ShowCostumeGuide_ForceInUI(
            GameState.GuideForcePanel, UIGroup.FIRST, guide, 1, onClose, button, new Vector3(0, -30, 0), Vector3.Zero, Texts.Get(message),
            dialogHeigh: 200, isPlayAniMes: true, isOpenHeadImage: true);
}
