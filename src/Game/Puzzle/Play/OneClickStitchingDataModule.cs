using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Puzzle;

/// <summary>The player's state of one-click stitching, the button that assembles a share of a level, and how large that share is.</summary>
public sealed class OneClickStitchingDataModule : InnerSingleton<OneClickStitchingDataModule>
{
    public const string OneClickStitchingKey = "OneClickStitching";
    public const int PushID = 1;
    private Data data = new();

    /// <summary>The player has been introduced to the feature.</summary>
    public Signal Activated { get; } = new();

    public List<OneClickStitching_Table> AllTableData => LocalModelManager.Instance.OneClickStitching_Table.GetAllBeans();

    /// <summary>The row with which the feature is introduced.</summary>
    public OneClickStitching_Table? PushTableData => AllTableData.Find(row => row.Id == PushID);

    private static int Completed => PlayerDataManager.Instance.GetLevelCompleteCount();

    public void Init() => PlayerDataManager.Instance.DataLoaded.Add(Refresh);

    public void Activate()
    {
        data.m_isActive = true;
        Save();
        Activated.Raise();
    }

    public void FinishGuide()
    {
        data.m_isFinishedGuide = true;
        Save();
    }

    public void AddUse()
    {
        data.m_count++;
        FinishGuide();
    }

    /// <summary>Reads the record. A player who is already past the introduction gets the feature without panel and guide.</summary>
    public void Refresh()
    {
        data = Json.TryRead<Data>(UserDataManager.Instance.GetString(OneClickStitchingKey), out var stored) ? stored : new Data();
        if (Completed > PushTableData?.ModelCount) data.m_isActive = data.m_isFinishedGuide = true;
        Save();
    }

    public bool GetIsActive() => data.m_isActive;

    public bool GetIsFinishedGuide() => data.m_isFinishedGuide;

    /// <summary>The player has completed enough levels to be offered the feature.</summary>
    public bool CheckIsPush() => !data.m_isActive && Completed >= PushTableData?.ModelCount;

    /// <summary>The row whose share one use assembles.</summary>
    public OneClickStitching_Table? GetCurrentTableData()
    {
        if (!data.m_isFinishedGuide && PushTableData is { } push) return push;
        var completed = Completed;
        return AllTableData.FindLast(row => row.ModelCount > completed) ?? AllTableData.FirstOrDefault();
    }

    private void Save() => UserDataManager.Instance.SetString(OneClickStitchingKey, Json.Write(data));

    /// <summary>The stored record.</summary>
    public sealed class Data
    {
        /// <summary>On for everybody.</summary>
        public bool m_cloudActive = true;
        public bool m_isActive;
        public bool m_isFinishedGuide;
        public int m_count;
    }
}
