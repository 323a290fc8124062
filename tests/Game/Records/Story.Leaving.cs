using Brenvale.Game.Tests.Pages;

namespace Brenvale.Game.Tests.Records;

/// <summary>Leaves the pages that a story has opened, and comes back to them.</summary>
internal sealed partial class Story
{
    private static readonly string[] beginningsAtHome = ["home", "player", "refuse", "restart", "scene"];

    /// <summary>Plays the steps, and tells what pages show otherwise when they are seen again.</summary>
    /// <param name="steps">As they stand in the record.</param>
    public static IReadOnlyList<string> FindOutdatedPages(IReadOnlyList<string> steps)
    {
        using var story = new Story(run: 0, ownsAll: false);
        List<string> faults = [], scripts = [.. steps.Select(step => Number().Replace(step, ""))];
        for (var i = 0; i < scripts.Count; i++)
        {
            // Another channel has other features, but only from the next start on.
            if (scripts[i].Contains("channel ", StringComparison.Ordinal)) return faults;
            story.PlayOnly(scripts[i]);
            var next = scripts.ElementAtOrDefault(i + 1) ?? "home";
            if (beginningsAtHome.Contains(next.Split(' ', ';')[0])) Note(new PageLeaving(story.Game).FindFaults(), steps[i]);
        }

        Note(new PageLeaving(story.Game).FindFaultsAfterRestart(story.GoHome), "");
        return faults;

        void Note(IEnumerable<string> found, string step) => faults.AddRange(found.Select(fault => $"{fault} ({step})"));
    }

    /// <summary>Does a step without a look at what it brings.</summary>
    private void PlayOnly(string step)
    {
        if (PlayerIn(step) is { } player)
        {
            Start(player.Stage, player.Seed);
            PopupWindowManager.Instance.Orders.Clear();
            return;
        }

        try
        {
            Play(step);
        }
        catch (Exception problem) when (problem is InvalidOperationException or TimeoutException)
        {
            // The way home has changed what the step was made for. What is open now is left all the same.
        }
        finally
        {
            line?.Dispose();
            line = null;
        }
    }
}
