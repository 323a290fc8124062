using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Tells the home screens that entrances may have appeared, gone or changed.</summary>
public sealed class HomeEntrances : InnerSingleton<HomeEntrances>
{
    /// <summary>Any entrance.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Those of gifts and offers.</summary>
    public Signal GiftsChanged { get; } = new();
}
