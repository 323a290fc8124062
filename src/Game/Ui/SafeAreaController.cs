using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Keeps panels out of a notch.</summary>
[Pending("ui")]
public sealed class SafeAreaController : InnerSingleton<SafeAreaController>
{
    public void Inits()
    {
    }
}
