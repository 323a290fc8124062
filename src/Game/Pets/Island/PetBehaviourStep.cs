using System.Globalization;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Pets;

/// <summary>What a pet does for a while.</summary>
public readonly record struct PetBehaviourStep(PetAiState State, float Seconds)
{
    /// <summary>The steps of one place of the island; none when the table lacks them.</summary>
    /// <param name="row">The row's place in the table, from 0.</param>
    /// <param name="place">From 1.</param>
    public static List<PetBehaviourStep> Of(int row, int place) =>
        LocalModelManager.Instance.Pet_PetAI.GetAllBeans().ElementAtOrDefault(row) is { } behaviour
            ? Parse(place switch
            {
                1 => behaviour.AiLocation1,
                2 => behaviour.AiLocation2,
                3 => behaviour.AiLocation3,
                4 => behaviour.AiLocation4,
                5 => behaviour.AiLocation5,
                _ => null,
            })
            : [];

    /// <summary>Reads "state,seconds,pause" steps that are joined by "|".</summary>
    internal static List<PetBehaviourStep> Parse(string? text) =>
    [
        .. (text ?? "").Split('|').Select(part => part.Split(',')).Where(numbers => numbers.Length == 3)
            .Select(numbers => new PetBehaviourStep((PetAiState)Number(numbers[0]), Number(numbers[1]))),
    ];

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
