namespace Brenvale.Game.Network;

/// <summary>The kind of login; the same numbers as <see cref="Protocol.AccountKind"/>.</summary>
public enum LoginKeepAccountType
{
    none = 0,
    device = 1,
    facebook = 2,
    google_play = 3,
    apple_id = 4,
    phone = 5,
}
