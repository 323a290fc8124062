using System.Reflection;

namespace Brenvale.Game.Tests;

/// <summary>
/// Marks tests that only do what a player can. They fail when the server refuses something: the game has offered what its rules forbid.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FairPlayAttribute : Attribute
{
    public static bool IsOn(MethodInfo test) => test.ReflectedType!.IsDefined(typeof(FairPlayAttribute), inherit: true);
}
