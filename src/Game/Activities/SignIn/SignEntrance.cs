using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>The entrance of the seven gifts for a returning player.</summary>
public sealed class SignEntrance : FeatureEntrance
{
    protected override GameState Panel => GameState.SignDialog;

    protected override bool IsOpen => SignManager.Instance.IsOpen;

    protected override bool HasRedPoint => SignManager.Instance.CanClaim;

    protected override IEnumerable<Signal> Changes => [SignManager.Instance.Changed, SignManager.Instance.Claimed];
}
