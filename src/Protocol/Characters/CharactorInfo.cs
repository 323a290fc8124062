namespace Brenvale.Protocol;

/// <summary>The full state of a character.</summary>
public class CharactorInfo
{
    public int id;
    public int level;
    public int levelCurExp;
    public int nextExp;
    public int maxLevel;

    /// <summary>The level that the next star step requires.</summary>
    public int limitLevel;
    public List<int> baseAttribList = [];

    /// <summary>The attributes after the next level.</summary>
    public List<int> attribAddList = [];
    public int starLevel;
    public int starSubLevel;
    public int maxStarLevel;
    public int maxSubStarLevel;

    /// <summary>The star that the next level requires.</summary>
    public int limitStarLevel;
    public int limitStarSubLevel;
    public int baseStarRate;

    /// <summary>The rate after the next star step.</summary>
    public int starAddRate;
    public List<int> avatarUnLockList = [];
    public List<CBagItem> levelUpItemList = [];
    public List<CBagItem> starUpItemList = [];
    public List<int> redPointList = [];

    /// <summary>The star that opens knowledge, or -1 once it is open.</summary>
    public int unlockView;
    public int unlockSubView;
    public int curView;
    public int maxView;

    /// <summary>Seven digits, 0 for a continent that is dark.</summary>
    public string sevenContinents = "";

    /// <summary>Two digits: the continent before the last step and after it.</summary>
    public string sevenContinentsIndex = "";
    public List<CBagItem> viewItemList = [];

    /// <summary>The bonus in thousandths, and the bonus in levels.</summary>
    public List<int> curViewAttributes = [];
    public List<int> nextViewAttributes = [];
    public int curAstrology;
    public int maxAstrology;

    /// <summary>The star road's bonus in thousandths.</summary>
    public int curAstrologyAttributes;
    public int nextAstrologyAttributes;
    public List<CBagItem> astrologyItemList = [];

    /// <summary>The highest level that the player can afford now.</summary>
    public int canLevelMax;
    public int canStarLevelMax;
    public int canSubStarLevelMax;

    /// <summary>The score of the main property.</summary>
    public int mainUp;
}
