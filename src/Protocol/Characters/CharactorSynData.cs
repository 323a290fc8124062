/*
 * Carries one character's progress, limits, upgrade costs and bonuses as plain fields, whose lists
 * and texts start empty instead of null, so they can be read before anything fills them.
 */
namespace Brenvale.Protocol;

/// <summary>A character as the server keeps it.</summary>
public class CharactorSynData
{
    public int id;
    public int level;
    public int starLevel;
    public int starSubLevel;
    public List<int> avatarUnLockList = [];
    public List<CBagItem> levelUpItemList = [];
    public List<CBagItem> starUpItemList = [];
    public int limitStarLevel;
    public int limitStarSubLevel;
    public int limitLevel;
    public int maxStarLevel;
    public int maxSubStarLevel;
    public int maxLevel;
    public int maxAstrology;
    public int maxView;
    public List<CBagItem> astrologyItemList = [];
    public List<CBagItem> viewItemList = [];
    public List<int> baseAttribList = [];
    public int curAstrologyAttributes;
    public List<int> curViewAttributes = [];
    /// <summary>
    /// Text here but a number in CharactorInfo, so copying between the two needs a conversion.
    /// </summary>
    public string curView = "";
    public string curViewIndex = "";
}
