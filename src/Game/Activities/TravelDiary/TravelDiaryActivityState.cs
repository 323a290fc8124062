namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Whether the travel diary is open.</summary>
public enum TravelDiaryActivityState
{
    UnStarted = 1,
    Started = 2,
    Ended = 3,
}
