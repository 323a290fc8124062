using System.Globalization;
using Brenvale.Game.Tests.Journey;

namespace Brenvale.Game.Tests.Records;

/// <summary>Does the same again on the same day, in the same running game.</summary>
internal sealed partial class Story
{
    private bool isRepeating;

    /// <summary>Each player of a story does all steps once more from where they led.</summary>
    public static (IReadOnlyDictionary<string, string> First, IReadOnlyDictionary<string, string> Second) PlayTwice(
        IReadOnlyList<string> steps, int run)
    {
        using var story = new Story(run, ownsAll: false);
        var second = NoLines();
        List<(string Number, string Text)> done = [];
        foreach (var step in NumberedSteps(steps))
        {
            if (step.Text.StartsWith("player ", StringComparison.Ordinal)) story.Repeat(done, second);
            story.Step(step);
            done.Add(step);
        }

        story.Repeat(done, second);
        story.ReadLog();
        return (story.lines, second);
    }

    /// <param name="done">The steps of one player, the first of which has made the game.</param>
    private void Repeat(List<(string Number, string Text)> done, SortedDictionary<string, string> second)
    {
        var first = lines;
        lines = NoLines();
        if (done.Count > 0) Step(("", "home; greet; home"));
        (lines, isRepeating) = (second, true);
        foreach (var step in done.Skip(1)) Step(step);
        (lines, isRepeating) = (first, false);
        done.Clear();

        // Many a thing is granted only once, and what the player sees of that stands in the record.
        game?.App.Get<GameWatch>().ForgetRefusals();
    }

    private static bool IsPause(IReadOnlyList<string> command) => command is ["restart", ..] or ["option", "NextDay"];

    /// <summary>Comes from a level to a main screen several times, and notes what greets the player there each time.</summary>
    private void ArriveAt(GameState screen, string times)
    {
        var last = int.Parse(times, CultureInfo.InvariantCulture);
        for (var time = 1; time <= last; time++)
        {
            HomeVisit.Begin();
            Ui.HideAllUI();
            Ui.ShowUI(screen);
            var known = events.Count;
            Greet();
            if (Traveller.Front is var front && front != screen) events.Add($"{front} stays open ({PageView.SubjectOf(front)})");
            if (events.Count == known) events.Add("nothing greets");
            if (time < last) events.Add("then");
        }
    }
}
