namespace Brenvale.Server;

/// <summary>The limits, prices and gains of characters. The file Rules/Characters.json can change any of them.</summary>
internal sealed class CharacterRules
{
    /// <summary>Each step of knowledge adds a level to it.</summary>
    public int MaxLevel { get; set; } = 60;

    public int MaxStars { get; set; } = 5;

    /// <summary>Each whole star requires this many levels more.</summary>
    public int LevelsPerStar { get; set; } = 8;
    public int KnowledgeStar { get; set; } = 2;

    /// <summary>Every cost of an SSR character, in percent of an SR character's.</summary>
    public int SsrCostPercent { get; set; } = 150;
    public Growth LevelCoins { get; set; } = new(20, 5);
    public Growth LevelMaterial { get; set; } = new(2, 1, 0.02);
    public Growth StarCoins { get; set; } = new(50, 12);
    public Growth StarMaterial { get; set; } = new(2, 1);

    /// <summary>The character's own pieces for each of the seven continents.</summary>
    public Growth KnowledgePieces { get; set; } = new(1, 0.5);
    public Growth RoadCrystals { get; set; } = new(2, 1);
    public int RoadSteps { get; set; } = 7;

    /// <summary>What a level adds to each attribute, in percent of its first value.</summary>
    public int LevelGainPercent { get; set; } = 10;

    /// <summary>What a sub-star adds to the main attribute, in percent of its first value.</summary>
    public int StarGainPercent { get; set; } = 20;
    public int KnowledgeGainPermille { get; set; } = 20;
    public int RoadGainPermille { get; set; } = 25;

    /// <summary>The pieces that the guide gives to a player who owns its character already.</summary>
    public int GuidePieces { get; set; } = 3;

    /// <summary>The travel notes that the guide's character brings along, enough for her first three levels.</summary>
    public int GuideNotes { get; set; } = 10;

    /// <summary>The characters whose pieces the seven-day sign-in fills up.</summary>
    public List<int> SignInCharacters { get; set; } = [10, 13];

    /// <summary>The promotion, which sells one character once for less.</summary>
    public CharacterOffer Offer { get; set; } = new(8, 51, 1800);

    /// <summary>A count that starts somewhere and grows with every step.</summary>
    /// <param name="PerSquare">Lets the growth itself grow, so that late steps cost more while early ones stay cheap.</param>
    internal sealed record Growth(int First, double PerStep, double PerSquare = 0)
    {
        public int At(int step) => First + (int)((PerStep * step) + (PerSquare * step * step));
    }

    internal sealed record CharacterOffer(int Id, int Character, int Price);
}
