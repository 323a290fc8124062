namespace Brenvale.Protocol;

/// <summary>The result of a scored level.</summary>
public class ChallengeLevelData : TurntableState, IGoodsTotals
{
    public int cityId;
    public int levelId;

    /// <summary>The stars before; -1 for a level without an earlier result.</summary>
    public int oldStar;
    public int newStar;
    public int score;

    /// <summary>The score is a new best.</summary>
    public bool newScore;
    public int boxId;
    public List<CBagItem> boxItemList = [];
    public List<StarGift> starGifts = [];

    /// <summary>The stars of all cities.</summary>
    public int totalStar;
    public int coin;

    /// <summary>The coins are still to be taken.</summary>
    public bool getCoin;
    public TreasureBoxState getBox;
    public TreasureBoxType boxType;
    public List<CBagItem> firstRewardList = [];

    /// <summary>The best building by hand, in thousandths.</summary>
    public int operateScore;

    /// <summary>1 when this building was the best.</summary>
    public int isBreaking;

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
}
