namespace Brenvale.Protocol;

/// <summary>With what a player logs in.</summary>
public enum AccountKind
{
    Device = 1,
    Facebook = 2,
    GooglePlay = 3,
    AppleId = 4,
    Phone = 5,
}
