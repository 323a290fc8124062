namespace Brenvale.Game.Profile;

/// <summary>Where a reported player was met.</summary>
public enum ReportType
{
    None = 0,
    ArenaRank = 1,
    ArenaResult = 2,
    FastFuriousRank = 3,
    TowerRank = 4,
}
