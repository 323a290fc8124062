using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>Which bundles of the player's characters and pets are fetched together.</summary>
internal static class CharacterDownloads
{
    private const int HalfWindow = 10;
    private const int Window = 2 * HalfWindow;

    /// <summary>The missing bundles around a character, with its own.</summary>
    /// <param name="direction">Where the player is sliding: -1 back, 1 forward, 0 when the show opens.</param>
    public static List<string> Around(CharacterEnum character, int direction)
    {
        var bundle = CharacterModel.BundleOf(character);
        var missing = CharacterDataManager.Instance.GetCharactorDatasByTag(0).Where(data => data.IsUnlocked() && data.IsOpen())
            .SelectMany(BundlesOf).Where(name => !AssetProvider.IsLevelDownloaded(name)).ToList();
        return missing.Contains(bundle) ? WindowOf(missing, missing.IndexOf(bundle), direction) : [bundle];
    }

    /// <summary>Twenty names at the most, wrapping from the list's end to its start.</summary>
    internal static List<string> WindowOf(List<string> names, int position, int direction)
    {
        if (names.Count <= Window) return names;

        var first = direction switch
        {
            < 0 => position - Window + 1,
            > 0 => position,
            _ => position - HalfWindow + (position < HalfWindow ? 1 : 0),
        };
        return [.. Enumerable.Range(first + names.Count, Window).Select(index => names[index % names.Count])];
    }

    private static string[] BundlesOf(CharacterData data) => data.OwnedPet is { } pet
        ? [CharacterModel.BundleOf(data.CharacterEnum), BundleNames.Normalize(pet.ToString())]
        : [CharacterModel.BundleOf(data.CharacterEnum)];
}
