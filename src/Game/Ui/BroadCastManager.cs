using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Shows notices that pass by.</summary>
[Pending("ui")]
public sealed class BroadCastManager : InnerSingleton<BroadCastManager>
{
    public void HideCurBroadUI()
    {
    }
}
