using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Knows where the screen has a notch.</summary>
[Pending("ui")]
public sealed class NotchScreenManager : InnerSingleton<NotchScreenManager>
{
    public void GetNotchInfo()
    {
    }
}
