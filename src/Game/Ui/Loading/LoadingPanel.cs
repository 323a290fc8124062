using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Covers the screen while something large is loaded.</summary>
public sealed class LoadingPanel : Component
{
    private const float LiftedDepth = -600;

    public Text LoadingTxt = null!;

    /// <summary>Brings the panel before the models that stand in the interface.</summary>
    public void SetLoadingPanelPosZ() => Owner.LocalPosition = new Vector3(0, 0, LiftedDepth);
}
