namespace Brenvale.Game.Ads;

/// <summary>Counts the seconds since an ad; it stands at 0 while the ad is on the screen.</summary>
internal sealed class AdInterval
{
    private bool isCounting = true;

    public int Seconds { get; private set; }

    public void Tick() => Seconds += isCounting ? 1 : 0;

    public void Hold() => (Seconds, isCounting) = (0, false);

    public void Restart() => (Seconds, isCounting) = (0, true);
}
