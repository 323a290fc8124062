/*
 * Hands out two callback slots by reference, so callers can add handlers with += as on a field.
 * Either may be null, so check before invoking.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Tells which player the platform's game centre knows.</summary>
[Pending("kits")]
public static class GameCenterHelper
{
    private static readonly AppLocal<Action<string>?> authenticated = new();
    private static readonly AppLocal<Action<string>?> playerChanged = new();

    public static ref Action<string>? OnAuthenticateSuccessEvent => ref authenticated.Value;

    public static ref Action<string>? OnPlayerInfoChangedEvent => ref playerChanged.Value;
}
