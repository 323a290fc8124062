/*
 * Runs the GainState sequence on the "GetCharactor" scene, with GetCharacterManager keeping the
 * panels and the world.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Shell;

/// <summary>The player gets a character.</summary>
public sealed class GetCharacterState() : GainState(StateName.GetCharactorState, "GetCharactor")
{
    protected override IShowManager Manager => GetCharacterManager.Instance;
}
