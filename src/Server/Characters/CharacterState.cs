namespace Brenvale.Server;

/// <summary>How far one player has brought one character.</summary>
internal sealed class CharacterState
{
    public const int StepsPerStar = 6;

    /// <summary>The owned forms: 0 the first, 1 the second.</summary>
    public SortedSet<int> Forms { get; set; } = [];

    public int Level { get; set; } = 1;

    /// <summary>Stars and sub-stars as one number.</summary>
    public int StarStep { get; set; }

    /// <summary>The lit continents, in the order in which they were lit.</summary>
    public List<int> Continents { get; set; } = [];

    public int RoadStep { get; set; }
}
