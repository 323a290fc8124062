using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A facing from which a slot can't be hit while one of these pieces hides it.</summary>
[Data]
public sealed class CoveredSide
{
    public Direction Side;
    public List<SceneObject> Pieces = [];
}
