/*
 * Runs the GainState sequence on the "GetCharactor" scene, with GetCharactorManager as the one
 * that keeps panels and world.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Shell;

/// <summary>The player gets a character.</summary>
public sealed class GetCharactorState() : GainState(StateName.GetCharactorState, "GetCharactor")
{
    protected override IShowManager Manager => GetCharactorManager.Instance;
}
