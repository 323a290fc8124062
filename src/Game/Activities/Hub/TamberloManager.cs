using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The tie-in with a physical model.</summary>
[Pending("tie-in")]
public sealed class TamberloManager : InnerSingleton<TamberloManager>
{
    /// <summary>Set by the screens that show the theme's red dot.</summary>
    public Action? checkThemeRedDot;
}
