namespace Brenvale.Protocol;

/// <summary>The whole state of the player's garden; additions are percent.</summary>
public sealed class CivilizationTreeGlobalData : IGoodsTotals
{
    public int diamond;
    public int openState;

    /// <summary>1 when a property can be levelled up.</summary>
    public int redUpgradePoint;

    /// <summary>1 when a finished run has flowers to pick.</summary>
    public int redReceivePoint;

    /// <summary>What grows now; after the day's last run, what grows tomorrow.</summary>
    public CTreeMainPropertiesType civilizationTreeType;

    /// <summary>Who tends the garden; -1 for nobody.</summary>
    public int characterId = -1;
    public int characterLevel;

    /// <summary>The character's form, from 1.</summary>
    public int characterSubLevel;
    public int characterAddition;
    public int vipAddition;
    public CTreeStateType civilizationTreeStateType;

    /// <summary>The milliseconds until the state ends by itself.</summary>
    public long stateTime;

    /// <summary>What it costs to skip the state, or to double the flowers of a finished run.</summary>
    public int stateBuyDiamond;
    public int stateReceiveNum;
    public int stateBuyReceiveNum;

    /// <summary>When flowers of this run were last picked; 0 for never.</summary>
    public long lastExistGetTime;

    /// <summary>The minutes of growth that have not been picked.</summary>
    public int existTime;
    public int existFruitNum;
    public int existNeedDiamond;
    public int existBuyFruitNum;

    /// <summary>The runs started today.</summary>
    public int openTimes;
    public int openMaxTimes;

    /// <summary>1 until the first pick, 2 until the first level-up, then 0.</summary>
    public int isGuide;

    /// <summary>The videos left today.</summary>
    public int adLeftSum;
    public int adTime;

    /// <summary>What the last video gave.</summary>
    public List<CBagItem> itemsReceive = [];

    /// <summary>The new counts of the goods that this reply changed.</summary>
    public List<CBagItem> totalItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => totalItemList;

    public List<CivilizationTreeGlobalMainProperData> mainProperDataList = [];

    /// <summary>1 for the garden, 2 for the greenhouse.</summary>
    public int id;

    /// <summary>1 when the player can move to the greenhouse.</summary>
    public int canUpTree;
}
