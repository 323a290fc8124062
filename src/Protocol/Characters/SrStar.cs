namespace Brenvale.Protocol;

/// <summary>The cost of the step that leaves a star and sub-star.</summary>
public class SrStar
{
    public int starLevel;
    public int starStage;
    public List<CBagItem> changeItem = [];
}
