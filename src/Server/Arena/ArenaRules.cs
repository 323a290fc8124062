namespace Brenvale.Server;

/// <summary>What the arena decides by, apart from its tables.</summary>
internal sealed class ArenaRules
{
    public int FirstSeason { get; set; }

    public int LastSeason { get; set; }

    /// <summary>The weeks of a season; 0 for no arena.</summary>
    public int Weeks { get; set; }

    /// <summary>How long the places of a week are counted, before its end.</summary>
    public int CountingHours { get; set; }

    public int RanksLostAWeek { get; set; }

    public int PointsPerPiece { get; set; }

    public int WeekTagPercent { get; set; }

    public int OtherTagPercent { get; set; }

    public int GardenLevelPercent { get; set; }

    /// <summary>For a model that was built in <see cref="SecondsPerPiece"/>; a slower one gets less.</summary>
    public int TimePoints { get; set; }

    public int SecondsPerPiece { get; set; }

    public int OtherCharacterPercent { get; set; }

    public int OpponentPercent { get; set; }

    public int RememberedOpponents { get; set; }

    /// <summary>The character that fights the first battle for the player.</summary>
    public int LentCharacter { get; set; }

    public ArenaBonusRule Bonus { get; set; } = new(0, 0, 0);

    /// <summary>The diamonds for each place.</summary>
    public List<int> Prizes { get; set; } = [];

    public ArenaResidentRule Residents { get; set; } = new(0, 0, 0, 0);

    public int SuggestedKits { get; set; }

    /// <summary>A place of a list, which counts from 1, as the game has it: from 0, and -1 for one without a prize.</summary>
    public int PrizePlace(int place) => place <= Prizes.Count ? place - 1 : -1;

    /// <summary>After the last season of the tables, that one returns.</summary>
    public bool HasOwnNumber(int round) => FirstSeason + round <= LastSeason;

    public static ArenaRules Of(Visitor visitor) => visitor.Rules.On<ArenaRules>("Arena");

    /// <summary>Goods for the first wins of a week.</summary>
    internal sealed record ArenaBonusRule(int Goods, int Count, int Wins);

    /// <summary>The battles of a resident's day, and the percents that are won.</summary>
    internal sealed record ArenaResidentRule(int Fewest, int Most, int Worst, int Best);
}
