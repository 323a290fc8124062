using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>The player's state of one-click stitching, the button that assembles a share of a level, and how large that share is.</summary>
public sealed class OneClickStitchingDataModule : IDataModule
{
    public const string OneClickStitchingKey = "OneClickStitching";
    public const int PushID = 1;
    private readonly (LocalMessageName Name, HandleEvent Handle)[] handlers;
    private Data m_data = new();

    public OneClickStitchingDataModule() => handlers =
    [
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_RefreshData, _ => OnRefreshLocalData()),
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_SaveData, _ => { }),
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_IsActive, _ => m_data.m_isActive = true),
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_IsFinishedGuide, _ => m_data.m_isFinishedGuide = true),
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_AddCount, _ => m_data.m_count++),
        Saving(LocalMessageName.CC_DATA_OneClickStitchingDataModule_CloudActive, isOn => m_data.m_cloudActive = isOn is true),
    ];

    public static OneClickStitchingDataModule Current =>
        GameApp.Data.GetDataModule<OneClickStitchingDataModule>(DataName.OneClickStitchingDataModule)!;

    public List<OneClickStitching_Table> AllTableData => LocalModelManager.Instance.OneClickStitching_Table.GetAllBeans();

    /// <summary>The row with which the feature is introduced.</summary>
    public OneClickStitching_Table? PushTableData => AllTableData.Find(row => row.Id == PushID);

    public List<OneClickStitching_Table> BookTableData => AllTableData.FindAll(row => row.Id != PushID);

    private static int Completed => PlayerDataManager.Instance.GetLevelCompleteCount();

    public int GetName() => (int)DataName.OneClickStitchingDataModule;

    public void RegisterEvents(EventSystemManager manager)
    {
        foreach (var (name, handle) in handlers) manager.RegisterEvent(name, handle);
        PlayerDataManager.Instance.OnPlayerDataLoadFinish.Add(OnPlayerDataLoaded);
    }

    public void UnRegisterEvents(EventSystemManager manager)
    {
        foreach (var (name, handle) in handlers) manager.UnRegisterEvent(name, handle);
        PlayerDataManager.Instance.OnPlayerDataLoadFinish.Remove(OnPlayerDataLoaded);
    }

    public bool GetIsActive() => m_data.m_isActive;

    public bool GetCloudActive() => m_data.m_cloudActive;

    public bool GetIsFinishedGuide() => m_data.m_isFinishedGuide;

    public int GetCount() => m_data.m_count;

    /// <summary>The player has completed enough levels to be offered the feature.</summary>
    public bool CheckIsPush() => !m_data.m_isActive && Completed >= PushTableData?.ModelCount;

    /// <summary>The row whose share one use assembles.</summary>
    public OneClickStitching_Table? GetCurrentTableData()
    {
        if (!m_data.m_isFinishedGuide && PushTableData is { } push) return push;
        var completed = Completed;
        return AllTableData.FindLast(row => row.ModelCount > completed) ?? AllTableData.FirstOrDefault();
    }

    private static void OnPlayerDataLoaded()
    {
        var isOn = FirebaseMgr.GetFirebaseBoolean("BV_OneClickStitching", true);
        GameApp.Event.DispatchNow(LocalMessageName.CC_DATA_OneClickStitchingDataModule_RefreshData);
        GameApp.Event.DispatchNow(LocalMessageName.CC_DATA_OneClickStitchingDataModule_CloudActive, isOn);
    }

    /// <summary>A player who is already past the introduction gets the feature without panel and guide.</summary>
    private void OnRefreshLocalData()
    {
        m_data = Json.TryRead<Data>(UserDataManager.Instance.GetString(OneClickStitchingKey), out var stored) ? stored : new Data();
        if (Completed > PushTableData?.ModelCount) m_data.m_isActive = m_data.m_isFinishedGuide = true;
    }

    private (LocalMessageName, HandleEvent) Saving(LocalMessageName name, Action<object?> change)
    {
        return (name, Handle);

        void Handle(int type, object? argument)
        {
            change(argument);
            UserDataManager.Instance.SetString(OneClickStitchingKey, Json.Write(m_data));
        }
    }

    /// <summary>The stored record.</summary>
    public sealed class Data
    {
        public bool m_cloudActive;
        public bool m_isActive;
        public bool m_isFinishedGuide;
        public int m_count;
    }
}
