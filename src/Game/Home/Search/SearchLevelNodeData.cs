namespace Brenvale.Game.Home;

/// <summary>A level and where it is found: in a city, in a kit, or alone in a kit category.</summary>
public sealed record SearchLevelNodeData
{
    public City City;
    public PuzzleName Level;
    public Kit Kit;
    public bool IsSingleLevel;
    public KitClassification Classification;
}
