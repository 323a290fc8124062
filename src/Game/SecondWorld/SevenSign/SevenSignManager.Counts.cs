using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Counts what the player does until the server's next reply, so that the red point appears at once.</summary>
public sealed partial class SevenSignManager
{
    private const int LastCityGift = 3;

    public void AddTaskFinishCount(SevenSignTaskType type, int count) => Add(type, count, _ => true);

    /// <summary>Only the last of a city's gifts counts.</summary>
    public void UpdateTaskCount(SevenSignTaskType type, int giftId) => Add(type, 1, _ => giftId >= LastCityGift);

    /// <summary>Counts a character that has been raised as far as a task asks.</summary>
    public void TryChangeTaskStatus(SevenSignTaskType type, CharactorInfo character) => Add(
        type, 1, task => (type == SevenSignTaskType.UpStarCharactor ? character.starLevel : character.level) >= task.Condition.Threshold);

    private void Add(SevenSignTaskType type, int count, Func<SevenSignTaskData, bool> isCounted)
    {
        if (!IsActivated()) return;
        foreach (var task in State.Tasks.Where(task => task.TaskType == type && isCounted(task))) task.Count += count;
        ShowNews();
    }
}
