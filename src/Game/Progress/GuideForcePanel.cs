using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Darkens all but the next thing to touch.</summary>
public sealed class GuideForcePanel : Component
{
    [Pending("tutorial")]
    public Vector3 ajustHandPosDelta;

    /// <summary>The player may ignore it.</summary>
    [Pending("tutorial")]
    public bool isUnForce;
}
