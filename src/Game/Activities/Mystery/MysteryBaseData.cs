using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>One task: the row of the table, or the server's copy of it, and what the player has done for it.</summary>
public sealed class MysteryBaseData(int type, MysteryBattleItemData row)
{
    /// <summary>The kind of the task, see <see cref="MysteryLevelHandler"/>.</summary>
    public int Type => type;

    public int Id => Row.id;

    public MysteryBattleItemData Row { get; internal set; } = row;

    public bool IsLevelFinished => Row.unlockLevel < 1 || Player.GetFinishStatus((PuzzleName)Row.unlockLevel)
        || SecondWorldManager.Instance.GetFinishStatus((PuzzleName)Row.unlockLevel);

    public bool IsCityUnlocked => Row.unlockCity < 1 || Player.IsCityUnlocked((City)Row.unlockCity)
        || SecondWorldManager.Instance.GetCity(Row.unlockCity) is { IsUnlocked: true };

    public bool HasCharacters => CharacterDataManager.Instance.UnlockedCharacterCount >= Row.unlockRoleCount;

    public bool MeetsConditions => IsLevelFinished && IsCityUnlocked && HasCharacters;

    public MysteryTaskStatus TaskStatus =>
        !MeetsConditions && !WasUnlocked.Value ? MysteryTaskStatus.NotOpen
        : Row.status == 1 ? MysteryTaskStatus.FinishDispatch : MysteryTaskStatus.CanDispatch;

    /// <summary>It is open, and somebody who is free meets what it asks for.</summary>
    public bool IsPossible => TaskStatus == MysteryTaskStatus.CanDispatch && CharacterDataManager.Instance.Owned.Any(character =>
        character.Dispatch.CanGo(Type, character, Row.dispatchRoleLevel, Row.NeededStars.Stars, Row.NeededStars.Sparks));

    /// <summary>The player has not looked at it since somebody could go.</summary>
    public bool IsNew => IsUnseen.Value && IsPossible;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>A task that was open once stays open.</summary>
    private StoredBool WasUnlocked => new($"MysteryLevelUnlockStatusKey_{Type}_{Id}");

    private StoredBool IsUnseen => new($"MysteryLevelCanShowKey_{Type}_{Id}", KeyStore.Account, fallback: true);

    public void KeepOpen()
    {
        if (MeetsConditions && !WasUnlocked.Value) WasUnlocked.Value = true;
    }

    public void MarkSeen()
    {
        if (IsUnseen.Value) IsUnseen.Value = false;
    }
}
