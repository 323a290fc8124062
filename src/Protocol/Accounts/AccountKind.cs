namespace Brenvale.Protocol;

/// <summary>The kinds of login.</summary>
public enum AccountKind
{
    Device = 1,
    Facebook = 2,
    GooglePlay = 3,
    AppleId = 4,
    Phone = 5,
}
