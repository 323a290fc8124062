namespace Brenvale.Protocol;

/// <summary>A championship as its page shows it. A ranking period has its own models, bonuses and places.</summary>
public sealed class ChampionshipsConfigData : IGoodsTotals
{
    /// <summary>The row of the championship that runs.</summary>
    public int id;

    /// <summary>Milliseconds until the championship ends.</summary>
    public long resTimes;

    /// <summary>When the closing days are over.</summary>
    public long closeTime;

    /// <summary>Milliseconds of the closing days that are left.</summary>
    public long closeRemainderTime;
    public int openState;

    /// <summary>1 while the places are being counted.</summary>
    public int settleAccountsStatus;

    /// <summary>Milliseconds until they are counted.</summary>
    public long settleRestTime;
    public long startActivityTime;
    public long endActivityTime;

    /// <summary>1 when a token reward can be claimed.</summary>
    public int isScoreRedBool;

    /// <summary>New counts of goods.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<ChampionshipsModel> champShipModel = [];

    /// <summary>Coins that the player has just got for materials that are of no more use.</summary>
    public int goldNum;
    public List<ChampionshipsRank> champRankList = [];
    public List<ChampionshipsRank> preRankList = [];
    public int preScore;
    public ChampionshipsRank? myRank;

    /// <summary>The player's place in the last ranking; 0 for none.</summary>
    public int preRank;

    /// <summary>The bonus for characters of the favoured star sign, in thousandths.</summary>
    public int astrologyAdd;

    /// <summary>The favoured star sign, from 1.</summary>
    public int astrologyAddIndex;

    /// <summary>The favoured main properties.</summary>
    public List<int> propertyAdd = [];

    /// <summary>Rewards of earlier places that wait to be claimed.</summary>
    public ChampionshipsAutoRewardData? rankRewardList;

    /// <summary>1 when this period's pack was bought.</summary>
    public int buySaleGiftFlag;

    /// <summary>The product of a pack that was paid for and never claimed; 0 for none.</summary>
    public int unclaimedPack;

    /// <summary>Token rewards that the player had reached and not claimed, and has just got.</summary>
    public ChampionshipsAutoRewardData? tokenRewardList;

    /// <summary>The models of the kit that the player owns.</summary>
    public List<int> modelList = [];

    /// <summary>The day of the championship, from 1.</summary>
    public int curDays;
    public int roomId;
    public int preRankDays;
    public int preRoomId;
    public List<ChampionshipsRoleGuard> guardianCharList = [];
}
