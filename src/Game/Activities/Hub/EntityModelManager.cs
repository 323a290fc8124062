/*
 * Gives fixed answers that depend on no state: the tie-in is closed, its model is number 557, and
 * a reset does nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The tie-in with a physical model.</summary>
public sealed class EntityModelManager : InnerSingleton<EntityModelManager>
{
    [Pending("tie-in")]
    public PuzzleName GetEntityModelPuzzleName() => (PuzzleName)557;

    [Pending("activity hub")]
    public bool IsOpen() => false;

    [Pending("tie-in")]
    public void ResetDataFromServer()
    {
    }
}
