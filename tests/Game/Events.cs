using System.Reflection;

namespace Brenvale.Game.Tests;

internal static class Events
{
    /// <summary>Raises an owner's event, for replies that the real server never gives.</summary>
    public static void Raise(object owner, string name, params object?[] arguments) =>
        ((Delegate)owner.GetType().GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(owner)!)
        .DynamicInvoke(arguments);
}
