namespace Brenvale.Protocol;

/// <summary>Tokens that wait, and what earned them.</summary>
/// <param name="id">A level, or the goods of a character's pieces.</param>
/// <param name="num">How many pieces.</param>
public sealed record LimitedCollectScoreData(int id, int type, int score, int num)
{
    public const int Level = 1;
    public const int Pieces = 2;
}
