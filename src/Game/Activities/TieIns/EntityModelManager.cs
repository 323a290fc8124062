/*
 * Gives the shared tie-in logic of the base class its number, its activity kind and its level,
 * through one instance held per app.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>The first tie-in. Its pop-up never comes by itself.</summary>
public sealed class EntityModelManager() : TieInManager(1, "")
{
    private static readonly AppLocal<EntityModelManager> instance = new(() => new());

    public static EntityModelManager Instance => instance.Value;

    public override OverallActivityType Kind => OverallActivityType.EntityModel;

    public override PuzzleName GetEntityModelPuzzleName() => PuzzleName.Morrowfen;
}
