namespace Brenvale.Game.Activities.Festival;

/// <summary>The debug tab of the lantern festival.</summary>
public sealed class FestivalDebugOptions : IDebugOptions
{
    /// <summary>Prepared players are spared the poster; this lets it come on the next way home from a level.</summary>
    public void ForgetFestivalPoster() => new Hub.DailyFlag(FestivalManager.FestivalPopTimeKey).SetUntil(TimeManager.Now.AddDays(-1));
}
