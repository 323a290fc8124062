using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Lets rewards fly to where they are counted.</summary>
[Pending("reward fly-in")]
public sealed class CommonAnimation : Component
{
    public void InitAnimation(
        List<CommonAnimationType> commonAnimationType,
        List<Vector3> endPos,
        Action? finishAction = null,
        List<Sprite>? spArr = null,
        List<int>? numArr = null,
        bool isChangeZorder = false,
        int canvasOrder = 0)
    {
    }
}
