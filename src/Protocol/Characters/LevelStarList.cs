namespace Brenvale.Protocol;

/// <summary>The costs of levels and stars by rarity.</summary>
public class LevelStarList
{
    public List<SrLevel> srLevel = [];
    public List<SrLevel> ssrLevel = [];
    public List<SrStar> srStar = [];
    public List<SrStar> ssrStar = [];
}
