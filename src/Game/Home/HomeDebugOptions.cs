namespace Brenvale.Game.Home;

/// <summary>Shortcuts through the first world.</summary>
public sealed class HomeDebugOptions : IDebugOptions
{
    /// <summary>Finishes the levels after which the next city can be opened.</summary>
    public void MeetNextCityConditions()
    {
        var player = PlayerDataManager.Instance;
        foreach (PuzzleName level in player.GetCityById(player.GetLastCity(FirstWorldLocks.Next))?.UnlockTheConditionsList ?? [])
        {
            player.SetFinishStatus(level, true);
            player.RefreshCityFinishStatus(level);
        }

        player.LevelLocksChanged.Raise();
    }
}
