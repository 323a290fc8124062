namespace Brenvale.Game.Framework;

/// <summary>The data modules that talk only through the event bus.</summary>
public enum DataName
{
    CouplecardGameDataModule = 0,
    DailyTaskDataModule = 1,
    OneClickStitchingDataModule = 2,
}
