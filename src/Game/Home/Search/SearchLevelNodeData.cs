namespace Brenvale.Game.Home;

/// <summary>A level and where it is found: in a city, in a kit, or alone in a kit category.</summary>
public sealed record SearchLevelNodeData
{
    public City m_city;
    public PuzzleName m_level;
    public Kit m_kit;
    public bool isSingleLevel;
    public KitClassification classification;
}
