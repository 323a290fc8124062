/*
 * Binds a component to a signal and passes each raise on as a line of text to the callback given
 * to Listen.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Records;

/// <summary>Tells when one signal is raised, and with what.</summary>
internal sealed class SignalListener : Component
{
    private string name = "";
    private Action<string> note = null!;

    public static void Listen(SignalBase signal, string name, Action<string> note)
    {
        // Name and callback are set before the binding, so Hear never meets the null that the
        // field starts with.
        var listener = new SceneObject(name) { IsKept = true }.Add<SignalListener>();
        (listener.name, listener.note) = (name, note);
        signal.Bind(listener, nameof(Hear));
    }

    /// <param name="value">The first one of several.</param>
    public void Hear(object? value) => note($"raises {name} {Describe(value)}".TrimEnd());

    /// <summary>
    /// Empty parts of an ad event are skipped, so no double spaces arise; other values are written
    /// independently of the culture.
    /// </summary>
    public static string Describe(object? value) => value is AdEvent ad
        ? string.Join(" ", PartsOf(ad).Where(part => part is not (null or "")))
        : FormattableString.Invariant($"{value}");

    private static string?[] PartsOf(AdEvent ad) => [$"{ad.Format}", $"{ad.Step}", ad.UnitId, ad.Message, ad.ShouldReward ? "earned" : ""];
}
