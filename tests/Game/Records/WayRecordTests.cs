/*
 * Follows a rich player through five weeks and records when the ways to characters, models and
 * their sources change state. Three iterators yield a name, a state and, where something can be
 * opened, an action; Follow compares each state with the last one kept under that name. Only for a
 * changed state does it run the action, through PanelAfter, and add the panel to the line. Names
 * must therefore be unique within a week and the same from week to week.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Where characters and models can be got while the events come and go, and which panel each way opens.</summary>
public sealed class WayRecordTests : PanelRecordTest
{
    private const int Weeks = 5;
    private const string Closed = "closed";

    [Fact]
    public void TheyAreOpenWhenTheRecordSays()
    {
        var file = new RecordFile("Game/Records/Ways.txt", NumberedTexts.Explain);
        var runs = Runs.Select(run => Play(PlayerStage.Rich, run, Follow)).ToList();
        // Writing hands over the lines of all runs, while a check compares only the first.
        if (RecordFile.IsWriting) file.Write([.. runs]);
        else RecordFile.Compare((file, runs[0]));
    }

    /// <summary>A way has a line for each week in which its state has changed.</summary>
    private static IReadOnlyDictionary<string, string> Follow(TestGame game)
    {
        Dictionary<string, string> lines = [], last = [];
        for (var week = 0; week < Weeks; week++)
        {
            if (week > 0) game.Restart(TimeSpan.FromDays(7));
            // ToList reads all states of the week before any action runs. The iterators are lazy,
            // so without it a panel opened for one way could influence the states read after it.
            foreach (var (name, state, go) in WaysToCharacters().Concat(WaysToModels()).Concat(Sources()).ToList())
            {
                // A way not seen before counts as closed, so one that is closed from the start
                // gets no line. A way that runs in weeks 0 and 1 and is over in week 2 has lines
                // for weeks 0 and 2.
                if (last.GetValueOrDefault(name, Closed) == state) continue;
                last[name] = state;
                lines[$"{name}, week {week}"] = go is null ? state : $"{state}, opens {PanelAfter(game, go)}";
            }
        }

        return lines;
    }

    private static IEnumerable<(string Name, string State, Action? Go)> WaysToCharacters()
    {
        foreach (var character in CharacterDataManager.Instance.AllCharacterDatas)
        {
            foreach (var way in character.Ways.Where(way => CharacterWays.IsListed(way, character)))
            {
                // A way offered from no origin keeps its plain state and gets no action, so its
                // line names no panel. With two origins, the state ends in "offered in" and both
                // names.
                var origins = Enum.GetValues<WayOrigin>()
                    .Where(origin => CharacterWays.IsAvailable(way.Manner, character, origin)).ToList();
                var state = origins is [] ? StateOf(way, character) : $"{StateOf(way, character)}, offered in {string.Join(" ", origins)}";
                Action? go = origins is [] ? null : () => CharacterWayRoutes.Open(way, character);
                yield return ($"{character.CharacterEnum} by {way.Manner}", state, go);
            }

            var second = CharacterWays.WayToSecondForm(character);
            if (second is not null) yield return ($"{character.CharacterEnum}, second form", $"by {second.Manner}", null);
        }
    }

    /// <summary>
    /// The order of the cases counts: the third matches any status that neither runs nor is over,
    /// and null is left for the last.
    /// </summary>
    private static string StateOf(CharacterWay way, CharacterData character) => CharacterWays.StatusOf(way.Manner, character) switch
    {
        { IsRunning: true } => "runs",
        { IsEnded: true } => "is over",
        { TipId: var tip } => $"waits: #{tip}",
        null => "belongs to no activity",
    };

    /// <summary>Of each kit the first model.</summary>
    private static IEnumerable<(string Name, string State, Action? Go)> WaysToModels() =>
        from kit in PlayerDataManager.Instance.KitDataDic.Values
        from model in kit.LevelIdList.Take(1).Select(PlayerDataManager.Instance.GetLevelDataById).OfType<LevelData>()
        let way = PuzzleWays.Find(new(model.PuzzleEnumName, model.CityIndex, model.PlayMode, model.KitIndex))
        select ($"model of {kit.KitIndex}", way is null ? Closed : $"{way.Name} {way.Note}".TrimEnd(), way?.Go);

    /// <summary>The activities to which the results of levels lead, each with the characters that it gives now.</summary>
    private static IEnumerable<(string Name, string State, Action? Go)> Sources()
    {
        var characters = CharacterDataManager.Instance.AllCharacterDatas.ConvertAll(character => character.CharacterEnum);
        foreach (var source in Enum.GetValues<ActivityTypeCharacterEnum>())
        {
            var states = characters.ToLookup(character => CharacterSources.StateOf(source, character, Kit.None));
            var running = states.Where(state => state.Key.IsRunning).SelectMany(same => same).ToList();
            // Running characters come first: if two of three run, both are named, even if the
            // third is over. With none running, one character in the state (false, true) is enough
            // for "is over".
            var state = running.Count == characters.Count ? "runs for all"
                : running is not [] ? $"runs for {string.Join(" ", running)}"
                : states.Contains((false, true)) ? "is over" : Closed;
            yield return ($"source {source}", state, null);
        }
    }

    private static string PanelAfter(TestGame game, Action go)
    {
        UIManager.Instance.HideAllBut(GameState.MyWorld);
        UIManager.Instance.ShowUI(GameState.MyWorld);
        game.Settle(0.1f);
        go();
        game.Settle(0.5f);
        // The other screens were hidden before the action, so the last open state tells where it
        // led. The activity bar alone would not tell which activity is shown, so its current tab
        // is named instead.
        var panel = UIManager.Instance.OpenStates[^1];
        return panel == GameState.OverallActivtyBar ? $"the tab {OverallActivityManager.Instance.CurrentActivityType}" : $"{panel}";
    }
}
