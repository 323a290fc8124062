using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One task of the pass, with what the server counts of it.</summary>
public sealed class PetHomeBattleTaskData(IslandBPConfig_islandBPTaskData row, HomeBattleTaskData told)
{
    public int Id => row.Id;

    public int OrderId => row.Ord;

    public PetHomeBattleTaskType TaskType => (PetHomeBattleTaskType)row.TaskType;

    public PetHomeBattleTaskStatus Status => told.state;

    /// <summary>The count so far; for the purchase of hearts its price.</summary>
    public int TaskCurNum => told.num;

    /// <summary>The pet or the gift that the task is about; 0 for any.</summary>
    public int TaskVar => row.TaskVar;

    /// <summary>The hearts that it pays.</summary>
    public int TaskRewardNum => row.TaskReward;

    public bool IsDaily => row.DayReset == 1;

    /// <summary>How often it is to be done.</summary>
    public int Goal => row.TaskNum;

    public string Description => TaskType switch
    {
        PetHomeBattleTaskType.DiamondBuyToken => Texts.Get(row.TaskLanguageId, row.TaskReward),
        PetHomeBattleTaskType.SendToSpecificPet => Texts.Get(
            row.TaskLanguageId, PetDataManager.Instance.GetPetDataByPetId((PetEnum)row.TaskVar)?.PetName ?? ""),
        _ => Texts.Get(row.TaskLanguageId),
    };
}
