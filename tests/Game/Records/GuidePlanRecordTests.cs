/*
 * Asks the guide helper, level by level, which features are unlocked and which guides are due, and
 * compares the answers with a stored plan. FollowNewPlayer finishes the levels in city order in
 * one game; ReadPreparedPlayer starts a game at a given stage and resets the guides. Both use
 * FollowGuides, which changes the game, since it marks each guide as finished on its way.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>Which features open and which guides are due while a player builds one model after the other.</summary>
public sealed class GuidePlanRecordTests
{
    private const int MostModels = 45;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static GuideHelper Guides => GuideHelper.Instance;

    [Fact]
    public void TheyComeWhenTheRecordSays()
    {
        var file = new RecordFile("Game/Records/GuidePlan.txt", NumberedTexts.Explain);
        // Ordinal order puts the lines that start with digits before those that start with a
        // stage's name, and the two digits of "00" to "44" keep the levels in sequence.
        SortedDictionary<string, string> plan = new(StringComparer.Ordinal);
        FollowNewPlayer(plan);
        foreach (var stage in new[] { PlayerStage.FirstCity, PlayerStage.Rich, PlayerStage.Veteran }) ReadPreparedPlayer(stage, plan);
        if (RecordFile.IsWriting) file.Write(plan);
        else RecordFile.Compare((file, plan));
    }

    /// <summary>The player follows each guide as soon as it is due.</summary>
    private static void FollowNewPlayer(SortedDictionary<string, string> plan)
    {
        using var game = new TestGame(PlayerStage.New);
        var levels = Player.CityOrder.SelectMany(city => Player.GetCityLevelList(city)!).Take(MostModels).ToList();
        List<FunctionIdType> open = [];
        // The count starts at 0: "00 models" tells what is open before the first level is
        // finished. The level is made current before the questions and finished after them.
        foreach (var (built, id) in levels.Index())
        {
            var next = (PuzzleName)id;
            PuzzleManager.Instance.SetCurrentPuzzleName(next);
            // Features seen open before are taken out, so each is told once, at the first level
            // where it is unlocked.
            var news = Enum.GetValues<FunctionIdType>().Where(Guides.GetIsFunctionUnlock).Except(open).ToList();
            open.AddRange(news);
            List<string> lines = [.. news.Select(function => $"opens {function}"), .. FollowGuides()];
            if (lines.Count > 0) plan[$"{built:00} models"] = string.Join("; ", lines);
            Player.SetUnlockState(next, true);
            Player.SetFinishStatus(next, true);
            Player.AddLevelCompleteCount(1);
            Player.RefreshCityFinishStatus(next);
        }
    }

    /// <summary>What such a player has done shows which guides are needed no more, even if none was ever seen.</summary>
    private static void ReadPreparedPlayer(PlayerStage stage, SortedDictionary<string, string> plan)
    {
        using var game = new TestGame(stage);
        new GuideDebugOptions().ResetGuides();
        // This query runs when it is joined into the text below, before FollowGuides is called
        // there. The order matters, as FollowGuides finishes guides that would then count as
        // known.
        var known = Guides.GetAllGuideDatas().Select(row => row.Id).Where(id => Guides.IsGuideFinished(id));
        plan[$"{stage} without guides"] = $"knows {string.Join(" ", known)}; {string.Join("; ", FollowGuides())}";
    }

    private static IEnumerable<string> FollowGuides()
    {
        foreach (var scene in Enum.GetValues<GuideAllScene>())
        {
            List<GuideIdType> followed = [];
            // Finishing a guide may make another one due, so the scene is asked again until it has
            // none. A guide that comes a second time also ends the loop, which would otherwise not
            // end.
            while (Guides.GetCanShowGuideTypeByScene(scene) is not GuideIdType.None and var due && !followed.Contains(due))
            {
                followed.Add(due);
                Guides.ForceFinishModule(due, true);
            }

            if (followed.Count > 0) yield return $"{scene}: {string.Join(" ", followed)}";
        }
    }
}
