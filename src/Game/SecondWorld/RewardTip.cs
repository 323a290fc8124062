using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>Explains a reward in a bubble above it, until the next tap.</summary>
public sealed class RewardTip : Component
{
    /// <summary>The bubble stays this near the middle, so that no edge cuts it.</summary>
    private const float FurthestAside = 130;

    public CommonIconTip Bubble = null!;

    private Vector3 arrowHome;

    public void Explain(SceneObject reward, string title, string text, int level = 0, Kit kit = Kit.None)
    {
        if (title == "" && text == "") return;
        Owner.SetActive(true);
        var bubble = Bubble.Owner;
        bubble.SetActive(true);
        bubble.Position = reward.Position;
        Bubble.ArrowObj.LocalPosition = arrowHome;
        Bubble.Init(title, text, level, kit);
        var x = bubble.LocalPosition.X;
        Bubble.SetMarginX(Math.Clamp(x, -FurthestAside, FurthestAside) - x);
    }

    public void Close() => Owner.SetActive(false);

    protected override void OnCreated() => arrowHome = Bubble.ArrowObj.LocalPosition;
}
