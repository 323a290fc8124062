using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Keeps the second tap of a double tap from buying again, where the button stays after a purchase.</summary>
internal sealed class PurchasePause(float seconds = 0.6f)
{
    private float end;

    public bool IsRunning => App.Current.Clock.GameTime < end;

    public void Start() => end = App.Current.Clock.GameTime + seconds;
}
