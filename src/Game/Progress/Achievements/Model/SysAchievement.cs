namespace Brenvale.Game.Progress;

/// <summary>A counter with three medals, or a badge of the arena or the tower.</summary>
public sealed class SysAchievement
{
    /// <summary>The <see cref="Type"/> of a badge whose reward can be claimed.</summary>
    public const int Receivable = 0;

    /// <summary>The <see cref="Type"/> of a badge that is received or not won.</summary>
    public const int Settled = 1;

    public required int Id { get; init; }

    public required int NameId { get; init; }

    public required int DesId { get; init; }

    /// <summary>One for each level. That of a tower badge is a goods team.</summary>
    public required List<int> PrizeIdList { get; init; }

    /// <summary>A counter's thresholds; those of spending are products.</summary>
    public List<int> LevelNumList { get; init; } = [];

    public string IconName { get; init; } = "";

    public bool IsArena { get; init; }

    public bool IsTower { get; init; }

    public int GroupId { get; init; }

    public int LevelNumArrayStart { get; init; }

    public int LevelNumArrayEnd { get; init; }

    public SysAchievementLevel SysAchievementLevel { get; internal set; }

    /// <summary>The count; for a badge, how often it was won.</summary>
    public int CurCount { get; internal set; }

    public int UserCurrent { get; internal set; }

    public int UserNext { get; internal set; }

    /// <summary>A badge's state on the server; -1 before the login.</summary>
    public int Type { get; internal set; } = -1;

    /// <summary>The highest reached level whose reward was claimed.</summary>
    public SysAchievementLevel SysAchievementRewardLevel => ReachedLevels.LastOrDefault(IsClaimed);

    /// <summary>How near the first medal is, from 0 to 1; 0 or 1 for badges and spending, which have no count.</summary>
    public float FirstMedalProgress => SysAchievementLevel != SysAchievementLevel.None ? 1
        : HasCount ? (float)CurCount / LevelNumList[0]
        : 0;

    /// <summary>The next medal takes a count that the player sees grow.</summary>
    public bool HasCount => !IsBadge && !IsSpending && SysAchievementLevel != SysAchievementLevel.Gold;

    public bool IsReward => IsBadge ? CanReceive : !ReachedLevels.All(IsClaimed);

    public bool IsBadge => IsArena || IsTower;

    public bool IsSpending => Id == (int)SysAchievementName.SpendBigMoney;

    /// <summary>A badge that was won and received.</summary>
    public bool IsGot => IsBadge && Type > Receivable && CurCount > 0;

    public bool CanReceive => IsBadge && Type == Receivable;

    /// <summary>The lowest reached level whose reward is not claimed; none when there is none.</summary>
    internal SysAchievementLevel LevelToClaim => ReachedLevels.FirstOrDefault(level => !IsClaimed(level));

    private IEnumerable<SysAchievementLevel> ReachedLevels =>
        Enumerable.Range(1, (int)SysAchievementLevel).Select(level => (SysAchievementLevel)level);

    private string Family => IsArena ? "Achievement_Arena" : "Achievement_Tower";

    public string GetIconNameBySysAchievementLevel(SysAchievementLevel level)
    {
        if (IsBadge) return level != SysAchievementLevel.None || IsGot ? $"{Family}_Id{Id}" : $"{Family}_GroupId{GroupId}_gray";
        return "Achievement" + IconName + level switch
        {
            SysAchievementLevel.None => "_gray",
            SysAchievementLevel.Copper => "_tong",
            SysAchievementLevel.Silver => "_yin",
            SysAchievementLevel.Gold => "_jin",
            _ => "",
        };
    }

    /// <summary>The picture for another player, which depends on the given level alone.</summary>
    public string GetArenaAchievementIconNameBySysAchievementLevel(SysAchievementLevel level)
    {
        if (!IsBadge || level != SysAchievementLevel.None) return GetIconNameBySysAchievementLevel(level);
        return IsArena ? $"{Family}_Id{Id}_gray" : $"{Family}_GroupId{GroupId}_gray";
    }

    private bool IsClaimed(SysAchievementLevel level) => AchievementKeys.LevelClaimed(Id, level).Value != 0;
}
