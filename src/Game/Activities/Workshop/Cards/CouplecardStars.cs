/*
 * Switches on the first StarCount entries of Stars once, at start; a count above the array's
 * length lights them all.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>How hard the round is.</summary>
public sealed class CouplecardStars : Component
{
    public SceneObject[] Stars = [];

    protected override void OnStart()
    {
        var count = CouplecardGameDataModule.Instance.DifficultyData.StarCount;
        for (var star = 0; star < Stars.Length; star++) Stars[star].SetActive(star < count);
    }
}
