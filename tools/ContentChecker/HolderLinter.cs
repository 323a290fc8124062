/*
 * Opens the recipe of each level, collects the holder values of its show elements and reports
 * those that are neither in the fixed list nor yield a character. The name of the door and the
 * test for a character come from the game's own code, so the check follows when those change
 * there.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.ContentChecker;

/// <summary>Checks the holders of a level's decorations, which the game finds by their names.</summary>
public static class HolderLinter
{
    private static readonly string[] Known = ["VIP", "NO_VIP", SceneVipEffectController.DoorName, "PETRA/First", "PETRA/Second"];

    public static void Check(string contentFolder, ICollection<ContentProblem> problems)
    {
        foreach (var file in LevelFiles.All(contentFolder)) Check(Cookbook.Open(contentFolder, file), problems);
    }

    private static void Check(Markup recipe, ICollection<ContentProblem> problems)
    {
        var holders = recipe.Children.Where(child => child.Name == "show").SelectMany(show => show.Values)
            .Where(value => value.Name == "holder");
        foreach (var holder in holders.Where(holder => !IsKnown(holder.Text)))
        {
            var message = $"should be {string.Join(", ", Known)}, or a character and one more word, such as LILI_balloon";
            problems.Add(new ContentProblem(holder.Place.File, holder.Place.Line, $"holder {holder.Text}", message));
        }
    }

    /// <summary>
    /// The fixed names must match exactly, including case. For others, the default value from
    /// CharacterOf counts as no character.
    /// </summary>
    private static bool IsKnown(string holder) =>
        Known.Contains(holder) || HideOrShowCameraStateController.CharacterOf(holder) != default;
}
