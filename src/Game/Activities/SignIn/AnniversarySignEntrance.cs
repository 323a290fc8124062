/*
 * Ties the entrance to AnniversarySignManager, which decides whether it is open and has a red
 * point, and whose Changed signal is the one listed for updates; a tap target is given by Panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>The entrance of the week of gifts between two festivals.</summary>
public sealed class AnniversarySignEntrance : FeatureEntrance
{
    protected override GameState Panel => GameState.AnniversarySignDialog;

    protected override bool IsOpen => AnniversarySignManager.Instance.IsActivated();

    protected override int ModelsNeeded => 14;

    protected override bool HasRedPoint => AnniversarySignManager.Instance.IsShowRedPoint();

    protected override IEnumerable<Signal> Changes => [AnniversarySignManager.Instance.Changed];
}
