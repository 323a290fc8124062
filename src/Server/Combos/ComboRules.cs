using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The prices and gains of the combo challenge. The file Rules/Combos.json can change any of them.</summary>
internal sealed class ComboRules
{
    public int FreeEntries { get; set; } = 2;
    public int PaidEntries { get; set; } = 3;
    public int EntryPrice { get; set; } = 20;
    public int LevelsPerRun { get; set; } = 3;

    /// <summary>The runs that every model of the kit takes.</summary>
    public int RunsPerModel { get; set; } = 4;

    public ComboItems ModelCost { get; set; } = new(100, 16, 16);

    public int BaseScore { get; set; } = 100;
    public int BurningScore { get; set; } = 200;

    /// <summary>The pieces that start burning mode.</summary>
    public int BurningPieces { get; set; } = 15;

    /// <summary>From great to excellent, as the type counts: the most hundredths of a second, and the percent that it is worth.</summary>
    public List<CombosPopChallengesScoreBonus> Grades { get; set; } =
    [
        new() { type = 2, stepTime = 600, addRate = 125 },
        new() { type = 3, stepTime = 450, addRate = 150 },
        new() { type = 4, stepTime = 300, addRate = 175 },
    ];

    public int PointsPerStar { get; set; } = 1000;

    /// <summary>What the month card adds to a result, and what the gift after a run adds.</summary>
    public int BonusPercent { get; set; } = 50;
    public int GiftCoins { get; set; } = 800;
    public int GiftDiamonds { get; set; } = 10;

    /// <summary>Every so many gifts one costs diamonds.</summary>
    public int DiamondGiftEvery { get; set; } = 3;

    /// <summary>So many likes replace a heart.</summary>
    public int LikesPerHeart { get; set; } = 5;

    /// <summary>The diamonds for each missing item.</summary>
    public ComboItems ItemPrice { get; set; } = new(1, 5, 5);

    /// <summary>The coins for each missing star when nothing else is missing.</summary>
    public int StarCoins { get; set; } = 300;

    public ComboItems Pack { get; set; } = new(20, 4, 2);
    public int PackPrice { get; set; } = 40;

    /// <summary>The coins for what is left when the kit is complete.</summary>
    public ComboItems LeftoverCoins { get; set; } = new(5, 25, 50);
    public int VideosPerDay { get; set; } = 2;
    public int StarsPerVideo { get; set; } = 1;
}
