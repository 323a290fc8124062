namespace Brenvale.Protocol;

/// <summary>An area of the pet home.</summary>
public sealed class AreaPoint
{
    /// <summary>The level is still too low.</summary>
    public const int Locked = 0;
    public const int Open = 1;

    /// <summary>The player can open it now.</summary>
    public const int CanOpen = 2;

    public int id;

    /// <summary><see cref="Locked"/>, <see cref="Open"/> or <see cref="CanOpen"/>.</summary>
    public int state;
}
