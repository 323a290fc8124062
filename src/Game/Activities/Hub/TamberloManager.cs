using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The tie-in with a physical model.</summary>
public sealed class TamberloManager : InnerSingleton<TamberloManager>
{
    [Pending("tie-in")]
    public bool IsShowThemeRedDot() => false;

    [Pending("tie-in")]
    public bool IsShowPuzzleRedDot() => false;

    [Pending("tie-in")]
    public bool IsOverAllActived() => false;

    [Pending("tie-in")]
    public void EnterTamberloPuzzle()
    {
    }

    /// <summary>Set by the screens that show the theme's red dot.</summary>
    [Pending("tie-in")]
    public Action? checkThemeRedDot;

    [Pending("tie-in")]
    public bool IsShowPuzzle() => false;
}
