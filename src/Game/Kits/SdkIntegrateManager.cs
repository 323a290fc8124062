using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Starts the kits and asks the player for consent.</summary>
[Pending("kits")]
public static class SdkIntegrateManager
{
    private static readonly AppLocal<bool> agreed = new();

    /// <summary>The latest answer of the player.</summary>
    public static ref bool isAgreedGdpr => ref agreed.Value;

    /// <summary>The answer never comes inside this call: the start-up goes on first.</summary>
    public static void Initialize() => App.Current.Get<MainThread>().Post(() => GameManager.Instance?.Init());
}
