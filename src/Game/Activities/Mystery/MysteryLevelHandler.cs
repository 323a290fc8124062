using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>All tasks of both kinds. They come from the tables until the server has told its own.</summary>
public sealed class MysteryLevelHandler
{
    public const int LevelType = 1;
    public const int StarType = 2;

    private readonly List<MysteryBaseData> all =
    [
        .. LocalModelManager.Instance.SecretLevel_SecretLevel.GetAllBeans().Select(row => TaskOf(LevelType, row)),
        .. LocalModelManager.Instance.SecretLevel_SecretStar.GetAllBeans().Select(row => TaskOf(StarType, row)),
    ];

    public IReadOnlyList<MysteryBaseData> All => all;

    /// <summary>
    /// First those for which somebody is free, the hardest on top. Then those too hard, locked and done, each with the easiest on top.
    /// </summary>
    public List<MysteryBaseData> GetDataList(int secretId) =>
    [
        .. all.Where(task => task.Type == secretId).Select(task => (Task: task, Status: task.TaskStatus))
            .OrderBy(entry => entry.Status switch
            {
                MysteryTaskStatus.CanDispatch => entry.Task.IsPossible ? 0 : 1,
                MysteryTaskStatus.NotOpen => 2,
                _ => 3,
            })
            .ThenBy(entry => entry.Task.IsPossible ? -entry.Task.Id : entry.Task.Id)
            .Select(entry => entry.Task),
    ];

    public int Count(int secretId, params ReadOnlySpan<MysteryTaskStatus> statuses)
    {
        var count = 0;
        foreach (var task in all)
        {
            if (task.Type == secretId && statuses.Contains(task.TaskStatus)) count++;
        }

        return count;
    }

    public MysteryBaseData? Find(int secretId, int id) => all.Find(task => task.Type == secretId && task.Id == id);

    /// <summary>The highest first.</summary>
    public List<int> GetCanDispatchTaskIdList(int secretId) =>
    [
        .. all.Where(task => task.Type == secretId && task.TaskStatus == MysteryTaskStatus.CanDispatch)
            .Select(task => task.Id).OrderDescending(),
    ];

    /// <summary>Tasks that the tables lack are skipped.</summary>
    public void UpdateLevelDataFromServer(MysteryBattleData kind)
    {
        foreach (var row in kind.levelDataList) Find(kind.secretId, row.id)?.Row = row;
    }

    private static MysteryBaseData TaskOf(int type, SecretLevel_SecretLevel row) => new(type, MysteryBattleItemData.Of(row));
}
