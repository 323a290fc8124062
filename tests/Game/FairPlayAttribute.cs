using System.Reflection;

namespace Brenvale.Game.Tests;

/// <summary>
/// Marks tests that only do what a player can. They fail when the server refuses something, since the game has offered what its rules
/// forbid, and when a pop-up greets the player twice on a day.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FairPlayAttribute : Attribute
{
    public static bool IsOn(MethodInfo test) => test.ReflectedType!.IsDefined(typeof(FairPlayAttribute), inherit: true);
}
