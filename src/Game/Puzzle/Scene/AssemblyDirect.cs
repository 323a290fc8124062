/*
 * Keeps one switch per facing, which a slot reads through Has on top of its Direction bits; a
 * value outside the four facings counts as closed.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A choice among the four facings.</summary>
[Data]
public sealed class AssemblyDirect
{
    public bool IsBack;
    public bool IsFront;
    public bool IsLeft;
    public bool IsRight;

    public bool Has(Direction facing) => facing switch
    {
        Direction.Direction_Front => IsFront,
        Direction.Direction_Left => IsLeft,
        Direction.Direction_Back => IsBack,
        Direction.Direction_Right => IsRight,
        _ => false,
    };
}
