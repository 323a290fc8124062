namespace Brenvale.Protocol;

/// <summary>What the gallery shows of a character.</summary>
public class BaseCharInfo
{
    public int id;
    public int level;
    public int starLevel;
    public int maxStarLevel;
    public int curView;
    public int curAstrology;
    public int mainUp;
    public List<int> redPointList = [];
}
