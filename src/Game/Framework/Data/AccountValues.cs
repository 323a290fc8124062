/*
 * Keeps one dictionary per app, keyed by the AccountLocal object itself; replacing it makes each
 * value start anew when next read.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The storage behind <see cref="AccountLocal{T}"/>.</summary>
internal static class AccountValues
{
    private static readonly AppLocal<Dictionary<object, object>> current = new(() => []);

    public static Dictionary<object, object> Current => current.Value;

    public static void StartAfresh() => current.Value = [];
}
