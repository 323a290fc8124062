namespace Brenvale.Protocol;

/// <summary>Puts decorations of the island away.</summary>
public sealed record DeleteDecorateReq(int type, string uuid, int id)
{
    public const int One = 1;
    public const int AllOfKind = 2;
    public const int All = 3;
}
