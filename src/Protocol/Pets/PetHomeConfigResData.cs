namespace Brenvale.Protocol;

/// <summary>A whole pet home: the own one, or that of a visited player. Every reply about a home carries all of it.</summary>
public sealed partial class PetHomeConfigResData : IGoodsTotals
{
    /// <summary>The level before this request; differs from <see cref="homeLevel"/> only when the request has raised it.</summary>
    public int beforeHomeLevel;
    public int homeLevel;

    /// <summary>The count of home tokens.</summary>
    public int homeToken;

    /// <summary>Every token that was ever found is a point of experience.</summary>
    public int totalExp;

    /// <summary>The experience from this level to the next; 0 at the top level.</summary>
    public int needExp;

    /// <summary>What is gathered of <see cref="needExp"/>.</summary>
    public int leftExp;
    public List<PetPoint> petPointList = [];
    public List<AreaPoint> unlockAreaList = [];

    /// <summary>All build points, also those in closed areas.</summary>
    public List<FurniturePoint> unlockFurnitureList = [];
    public List<PetUnlockData> petList = [];

    /// <summary>One for each level.</summary>
    public List<HomeLevelReward> homeLevelRewardList = [];

    /// <summary>All furniture of which the player has at least the plan.</summary>
    public List<FurnitureStateDate> furnitureStateDateList = [];

    /// <summary>The new counts of the goods that this reply changed.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>After a pet has moved: 1 when it was invited, 2 when it was sent away.</summary>
    public int type;

    /// <summary>The pet that has moved.</summary>
    public int petId;
    public int pos;

    /// <summary>How often tokens were collected.</summary>
    public int receiveTimes;
    public int todayGiftTimes;
    public int maxGiftTimes;
    public List<HomeAttribute> beforeHomeAttribList = [];
    public List<HomeAttribute> homeAttribList = [];

    /// <summary>The room for decorations before this request.</summary>
    public int beforeAreaNum;

    /// <summary>The room for decorations.</summary>
    public int currentAreaNum;

    /// <summary>What a pet's event has paid.</summary>
    public CBagItem? rewardItem;
    public int eventId;

    /// <summary>The characters whose attributes a new level has raised.</summary>
    public List<BaseAttrib> charactorList = [];

    /// <summary>1 when visitors are led to the home.</summary>
    public int lookHome;
    public int skyId;

    /// <summary>The places that this request has emptied.</summary>
    public List<int> rewardPointList = [];
    public DecorateRes decorateRes = new();
}
