namespace Brenvale.Game.Activities.Championships;

/// <summary>An activity or a shop in which single models can be got.</summary>
public interface IPuzzleGiver
{
    /// <summary>Null for models that are not got here, or not now.</summary>
    /// <param name="mode">How the model is won.</param>
    /// <param name="kit">None for a model without a kit.</param>
    PuzzleWay? WayTo(PlayMode mode, Kit kit);
}
