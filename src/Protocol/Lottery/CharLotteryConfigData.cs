namespace Brenvale.Protocol;

/// <summary>The whole state of the character lottery. Stamps are milliseconds.</summary>
public sealed class CharLotteryConfigData : IGoodsTotals
{
    public const int Id = 9;

    public int activityId = Id;
    public int openState;
    public long startTime;
    public long endTime;

    /// <summary>The diamonds for all face-down cards, without and with a watched video.</summary>
    public int luckDiamond;
    public int adsDiamondPrice;
    public int freeTimes;

    /// <summary>Seconds until the free card comes back.</summary>
    public int adResTime;

    /// <summary>Above 0 while a board is dealt.</summary>
    public int wishCharId;
    public List<CharLotteryCharacterData> luckChars = [];
    public List<CharLotteryItemData> luckPoolItems = [];
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The cards that this draw turned; the next two fields echo its request.</summary>
    public List<int> selPoolId = [];
    public int index = -1;
    public LotteryDrawType type;

    /// <summary>The player's counts; -1 when not sent.</summary>
    public long diamond = -1;
    public long coin = -1;
}
