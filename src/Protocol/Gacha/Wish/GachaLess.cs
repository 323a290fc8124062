namespace Brenvale.Protocol;

/// <summary>Something that is still to be won.</summary>
/// <param name="less">The draws until it is certain.</param>
public sealed record GachaLess(int type, int less, int curNum, int total, int charId, int kitId)
{
    public const int FirstPieces = 1, Levels = 2, SecondPieces = 3;
}
