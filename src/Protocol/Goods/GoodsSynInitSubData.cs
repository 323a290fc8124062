namespace Brenvale.Protocol;

/// <summary>The player's state as the server keeps it; it replaces the device's.</summary>
public partial class GoodsSynInitSubData
{
    public List<GoodsSynInitItem> initResourceBodyList = [];
    public List<CharactorSynData> charactorList = [];
    public List<LevelSynDataItem> levelList = [];
    public List<int> treeLevelList = [];
    public List<int> treeRateList = [];
    public List<PetUnlockData> petList = [];
    public List<IaaConfigConfig> laaConfigList = [];
    public List<CommonStrConfigConfig> strConfigList = [];
    public int isVip;
    public int userId;
    public int cheat;
    public SmallHouseItemData? curSkyRoom;
    public int lookRoomId;
    public int curRoomId;

    /// <summary>1 when the player's data is hidden from others, 0 when it is shown, -1 when it was not sent.</summary>
    public int closeShare = -1;

    /// <summary>Unix milliseconds.</summary>
    public long monthExpireTimestamp;
    public List<InterstitialShowCfgData> interstitialConfigList = [];

    /// <summary>The cities of the first world that the player has paid for.</summary>
    public List<int> paidCityList = [];

    /// <summary>The uuids of the unanswered requests that the game may forget.</summary>
    public List<string> settledList = [];
}
