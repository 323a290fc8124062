namespace Brenvale.Protocol;

/// <summary>The player's whole state in the combo challenge.</summary>
public sealed class CombosPopGlobalData
{
    public int activityId;
    public int openState;
    public int redPoint;
    public int diamond;
    public int coin;

    /// <summary>The likes, hearts and stars that the player has, and how many the present model takes.</summary>
    public int curLike;
    public int likeMaxNum;
    public int curHeart;
    public int heartMaxNum;
    public int curStar;
    public int starMaxNum;

    /// <summary>The free entries left today.</summary>
    public int freeTicketTimes;

    /// <summary>The paid entries left today.</summary>
    public int diamondBuyLeftTimes;
    public int freeTicketTimesMax;
    public int diamondBuyLeftTimesMax;
    public int buyTicketDiamondNum;
    public int challengesTimes;
    public long challengeResetLastTime;

    /// <summary>The coins paid for what is left at the end.</summary>
    public int likeToCoin;
    public int heartToCoin;
    public int starToCoin;

    /// <summary>The won models.</summary>
    public List<int> unlockLevelId = [];

    /// <summary>The place of the present model in its kit, from 1.</summary>
    public int levelNo;
    public int maxLevelNo;

    /// <summary>The checkpoint of the present model, from 1 to 4.</summary>
    public int challengesProgres;

    /// <summary>The present model.</summary>
    public int levelId;
    public CombosExchangeStatus levelExchangeStatus;

    /// <summary>The price of what is missing.</summary>
    public List<CombosPopRewardData> moneyBuyPropsList = [];

    /// <summary>What is missing; for a model that is ready, what is given up and what replaces it.</summary>
    public List<CombosPopItemData> propsPurchasedList = [];

    /// <summary>The videos left today.</summary>
    public int adsFreeTimes;

    /// <summary>2 shows the pack beside the missing items.</summary>
    public int showGift;
}
