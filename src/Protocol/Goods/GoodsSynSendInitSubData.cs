namespace Brenvale.Protocol;

/// <summary>What the device knows of the player at login; the server answers with the valid state.</summary>
public partial class GoodsSynSendInitSubData
{
    public List<GoodsSynInitItem> initResourceBodyList = [];
    public List<CharactorSynSendData> charactorList = [];
    public List<LevelSynDataItem> levelList = [];
    public List<int> treeLevelList = [];
    public List<int> treeRateList = [];
    public List<PetUnlockData> petList = [];
    public List<IaaConfigConfig> laaConfigList = [];
    public List<CommonStrConfigConfig> strConfigList = [];

    /// <summary>1 while the month card or the subscription is in effect.</summary>
    public int isVip;
    public int userId;
    public int cheat;
    public int photoNewUser;

    /// <summary>What the server is to settle before it tells the counts.</summary>
    public List<UnansweredRequest> unansweredList = [];
}
