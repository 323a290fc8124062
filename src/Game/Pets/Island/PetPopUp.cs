namespace Brenvale.Game.Pets;

/// <summary>Points at a pet on the island that has something for the player, unless that was switched off for today.</summary>
public static class PetPopUp
{
    private static readonly StoredInt MutedDay = new("lastCheckPopTimeKey", KeyStore.Account);

    private static int Today => DateOnly.FromDateTime(TimeManager.Now).DayNumber;

    public static void MuteToday() => MutedDay.Value = Today;

    /// <summary>True when it was shown.</summary>
    public static bool TryShow()
    {
        if (MutedDay.Value == Today) return false;
        if (PetDataManager.Instance.GetAllPetDatas().Find(pet => pet.IsCanTriggerPop) is not { } pet) return false;

        UIManager.Instance.ShowUIWithInputData(GameState.PetInteractivePopPanel, UIGroup.FIRST, pet.PetId);
        return true;
    }
}
