using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The tie-in with a physical model.</summary>
public sealed class TamberloManager : InnerSingleton<TamberloManager>
{
    /// <summary>Set by the screens that show the theme's red dot.</summary>
    [Pending("tie-in")]
    public Action? checkThemeRedDot;
}
