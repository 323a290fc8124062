namespace Brenvale.Protocol;

/// <summary>One way to win more easily, with two figures for its text.</summary>
public sealed class ArenaSuccessTipItemData
{
    public int type;
    public int val1;
    public int val2;
}
