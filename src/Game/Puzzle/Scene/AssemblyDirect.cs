using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A choice among the four facings.</summary>
[Data]
public sealed class AssemblyDirect
{
    public bool isBack;
    public bool isFront;
    public bool isLeft;
    public bool isRight;

    public bool Has(Direction facing) => facing switch
    {
        Direction.Direction_Front => isFront,
        Direction.Direction_Left => isLeft,
        Direction.Direction_Back => isBack,
        Direction.Direction_Right => isRight,
        _ => false,
    };
}
