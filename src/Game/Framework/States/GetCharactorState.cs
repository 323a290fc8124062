/*
 * Passes its state name and a text to GainState, and supplies GetCharactorManager's instance as
 * the manager.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Framework;

/// <summary>The player gets a character.</summary>
public sealed class GetCharactorState() : GainState(StateName.GetCharactorState, "GetCharactor")
{
    protected override IShowManager Manager => GetCharactorManager.Instance;
}
