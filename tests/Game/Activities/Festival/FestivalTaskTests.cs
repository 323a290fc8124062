/*
 * Checks that a festival task's text and its claim condition ask for the same thing, once for a
 * level alone and once for a star with a level. The theory builds the task, then puts character 1
 * at, above and just below the target and asks FestivalTask.IsClaimable each time.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities.Festival;

public sealed class FestivalTaskTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <param name="condition">The character, and what it has to reach in the order of the text.</param>
    [Theory]
    [InlineData(FestivalCollectTaskType.RoleUpLevel, "1_10", "Bring Lilian to level 10", 10, 0)]
    [InlineData(FestivalCollectTaskType.RoleUpStar, "1_2_20", "Bring Lilian to star 2 and level 20", 20, 2)]
    public void ATaskIsFinishedWithExactlyWhatItsTextAsksFor(
        FestivalCollectTaskType type, string condition, string text, int level, int star)
    {
        var words = type == FestivalCollectTaskType.RoleUpLevel ? 18302 : 18303;
        var task = new FestivalTask(new(1, type, condition, FestivalTaskStatus.UnExchange, words, []));
        Assert.Equal(text, task.Text);
        Assert.True(IsFinished(level, star));
        Assert.True(IsFinished(level + 5, star));
        // The character now stands five levels above the target, yet Done has to equal Needed and
        // not exceed it.
        Assert.Equal(task.Progress.Needed, task.Progress.Done);
        Assert.False(IsFinished(level - 1, star));
        // The first row has star 0, so no lower star exists to try.
        if (star > 0) Assert.False(IsFinished(level, star - 1));

        bool IsFinished(int reachedLevel, int reachedStar)
        {
            CharacterDataManager.Instance.GetCharacterDataById(1)!.UpdateInfo(
                new() { id = 1, level = reachedLevel, starLevel = reachedStar, avatarUnLockList = [0] });
            return FestivalTask.IsClaimable(task.Data);
        }
    }
}
