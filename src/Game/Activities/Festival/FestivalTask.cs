using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>A task with a character or a kit, as far as the device knows of it.</summary>
internal sealed class FestivalTask(SpringCollectTaskData data)
{
    private readonly int[] numbers = [.. data.taskConditionVar.Split('_').Select(IdList.Number)];

    public SpringCollectTaskData Data => data;

    /// <summary>The character, or null for a kit's task.</summary>
    public CharacterData? Character => data.taskType == FestivalCollectTaskType.UnlockKit
        ? null
        : CharacterDataManager.Instance.GetCharacterDataById(numbers[0]);

    public Kit Kit => data.taskType == FestivalCollectTaskType.UnlockKit ? (Kit)numbers[0] : Kit.None;

    /// <summary>How far the player is, and what the task asks for.</summary>
    public (int Done, int Needed) Progress => (data.taskType, numbers) switch
    {
        (FestivalCollectTaskType.GetNormalRole, _) => (Character?.IsUnlocked() == true ? 1 : 0, 1),
        (FestivalCollectTaskType.GetHeteroRole, _) => (Character?.IsUnlockedByLevel(CharacterForm.Second) == true ? 1 : 0, 1),
        (FestivalCollectTaskType.RoleUpLevel, [_, var level]) => (Math.Min(Level, level), level),
        (FestivalCollectTaskType.RoleUpStar, [_, var star, var level]) => (Stars >= star && Level >= level ? 1 : 0, 1),
        (FestivalCollectTaskType.UnlockKit, _) => (UnlockedModels, Math.Max(PlayerDataManager.Instance.GetKitLevelList(Kit).Count, 1)),
        _ => (0, 1),
    };

    /// <summary>What the player has to do.</summary>
    public string Text => Texts.Get(data.taskLanguageId, [NameOf(), .. numbers.Skip(1).Select(number => (object)number)]);

    private int Level => Character is { } character && character.IsUnlocked() ? character.CurrentLevel : 0;

    private int Stars => Character is { } character && character.IsUnlocked() ? character.StarLevel : 0;

    private int UnlockedModels =>
        PlayerDataManager.Instance.GetKitLevelList(Kit).Count(level => PlayerDataManager.Instance.GetIsUnlocked((PuzzleName)level));

    /// <summary>Also true for a task that was finished on this device and not told by the server yet.</summary>
    public static bool IsClaimable(SpringCollectTaskData data) => data.status == FestivalTaskStatus.CanExchange
        || (data.status == FestivalTaskStatus.UnExchange && new FestivalTask(data).Progress is var (done, needed) && done >= needed);

    private object NameOf() => Kit != Kit.None ? Hub.LevelNames.Of(Kit) : Character?.GetCommonName() ?? "";
}
