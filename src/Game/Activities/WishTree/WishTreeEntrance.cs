/*
 * Ties the entrance in my world to the wish tree activity: the manager decides whether it is open
 * and has a red point, and a touch is reported before the base class handles it.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The way from my world to the wish trees.</summary>
public sealed class WishTreeEntrance : FeatureEntrance
{
    /// <summary>
    /// The manager's greeting uses the same number, so it does not appear before 16 levels are
    /// finished.
    /// </summary>
    internal const int Models = 16;

    protected override GameState Panel => GameState.WishTreeActivityPanel;

    protected override bool IsOpen => WishTreeActivityManager.Instance.IsActivated();

    protected override int ModelsNeeded => Models;

    protected override bool HasRedPoint => WishTreeActivityManager.Instance.IsShowRedPoint();

    public override void OnEnterClick()
    {
        WishTreeActivityManager.Report("", ActivityAction.ActivityAction_None);
        base.OnEnterClick();
    }
}
