namespace Brenvale.Game.Ads;

/// <summary>Loads and shows nothing.</summary>
public sealed class InertAdImpl : ChannelAdReceiver
{
    public static InertAdImpl Instance => Kept<InertAdImpl>();
}
