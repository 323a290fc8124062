namespace Brenvale.Protocol;

/// <summary>The cost of the step that leaves a level.</summary>
public class SrLevel
{
    public int levelId;
    public List<CBagItem> changeItem = [];
}
