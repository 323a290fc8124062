using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>
/// The second world: a chain of cities whose levels are scored. Its cities, levels, characters, results, wheel and guides are in the
/// parts of this class.
/// </summary>
public sealed partial class SecondWorldManager : InnerSingleton<SecondWorldManager>
{
    /// <summary>The list of cities was answered.</summary>
    public Signal<RemoteCallBackState, ListCityData?> CitiesAnswered { get; } = new();

    /// <summary>The server has told how far the player has come.</summary>
    public bool IsGetCityFromServer { get; private set; }

    /// <summary>The next level opens finished, because the player skips the building.</summary>
    public bool IsAutoOperate { get; set; }

    /// <summary>A level with three stars is played again.</summary>
    public bool IsThreeStarReplay { get; set; }

    /// <summary>The level that was started last.</summary>
    public int LastLevelId { get; set; }

    private static SendOptions Quiet => new() { AlertOnFailure = false };

    /// <summary>Starts afresh for the account that has logged in, and asks the server for its cities.</summary>
    public void Init()
    {
        lastResult = null;
        Wheel = new();
        CanShowTurnTable = false;
        IsGetCityFromServer = false;
        (IsAutoOperate, IsThreeStarReplay, LastLevelId) = (false, false, 0);
        ResetUpCharacterList();
        BuildLevels();
        BuildCities();
        SendGetCityListReq(SendOptions.Silent);
        PopupWindowManager.Instance.Offer(
            GameState.ShowSecondWorldGuideOnSecondWorldEmptPanel, ShowSecondWorldTurnTable, true);
    }

    /// <summary>Asks how far the player has come. Until then only the first city is open.</summary>
    public void SendGetCityListReq(SendOptions options) =>
        NetWorkManager.Instance.Send<ListCityData>(NetMessageId.WORLD2_GETCITY_LIST, new ReqGetCityById(), reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            CitiesAnswered.Raise(reply.State, reply.Data);
        }, options);

    protected override void InitSingleton() => BuildLevels();

    private void Adopt(ListCityData data)
    {
        if (data.cityData is not { } list) return;
        IsGetCityFromServer = true;
        list.ForEach(Adopt);
        KeepWheel(data);
        AchievementDataManager.Instance.SyncSysAchieveData();
        GameManager.Instance.OrNone()?.UpdateMainRedDot.Raise();
        ReportNewestCity();
    }
}
