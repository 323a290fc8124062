namespace Brenvale.Protocol;

/// <summary>A favourite character; <paramref name="spec"/> 1 shows its second form.</summary>
public sealed record PlayerLoverChar(int charId, int spec);
