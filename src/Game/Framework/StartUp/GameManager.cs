using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The root component of the game: starts everything, hands out the frames, and decides where the player lands.</summary>
public sealed class GameManager : Component
{
    private static readonly AppLocal<GameManager?> instance = new();

    public static GameManager? Instance => instance.Value.OrNone();
}
