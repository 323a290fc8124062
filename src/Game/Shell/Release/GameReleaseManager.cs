using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Shell;

/// <summary>
/// The build carries the content of the next version too. This decides once a run whether it is on: from the first start
/// after the start at which the server's clock had passed the release date.
/// </summary>
public sealed class GameReleaseManager : InnerSingleton<GameReleaseManager>
{
    private const string AccountFlag = "GameReleaseSwitch_201";
    private const string DeviceFlag = "GameReleaseSwitch_201_local";
    private readonly Settings device = App.Current.Get<Settings>();
    private DateTime releaseDate = DateTime.MaxValue;
    private bool isCurVerGameReleaseOn;

    private static bool IsDateEnforced => CloudMgr.Instance.GetBoolValue(CloudDataKey.IsGameReleaseVersionKeyOn, true);

    private IEnumerable<(int Type, int Order)> PopRows => isCurVerGameReleaseOn
        ? LocalModelManager.Instance.GameReleaseConfig_NextVerPopList.GetAllBeans().Select(row => (row.PopType, row.PopOrder))
        : LocalModelManager.Instance.GameReleaseConfig_CurVerPopList.GetAllBeans().Select(row => (row.PopType, row.PopOrder));

    public void Init()
    {
        releaseDate = ReadReleaseDate();
        if (!IsDateEnforced)
        {
            isCurVerGameReleaseOn = device.GetInt(AccountFlag) == 1 || UserDataManager.Instance.GetInt(AccountFlag) == 1;
            return;
        }

        isCurVerGameReleaseOn = device.GetInt(DeviceFlag) != 0;
        if (!isCurVerGameReleaseOn) ServerTimeUtils.GetRealServerTime(NoteServerTime);
    }

    /// <summary>Whether the next version's content is on.</summary>
    public bool GetCurVerGameRelease(bool isShowLog = false) => isCurVerGameReleaseOn;

    /// <summary>The climbing towers are open whatever the release says.</summary>
    public bool GetCurVerClimberRelease() => true;

    /// <summary>The puzzle models are open whatever the release says.</summary>
    public bool GetCurVerPuzzleRelease() => true;

    /// <summary>The limited purchases are open whatever the release says.</summary>
    public bool GetCurVerLimitRelease() => true;

    public DateTime GetLocalZoneDate() => releaseDate;

    public int[] GetCityArray() => ReleasedContent.Cities();

    public int[] GetSecondWorldCityArray() => ReleasedContent.SecondWorldCities(isCurVerGameReleaseOn);

    public int[] GetThemeArray() => ReleasedContent.Themes(isCurVerGameReleaseOn);

    /// <summary>Those of the next version, too.</summary>
    public int[] GetAllThemes() => ReleasedContent.Themes(isNextVersion: true);

    public int[] GetAchieveDataArray() => ReleasedContent.Achievements(isCurVerGameReleaseOn);

    /// <summary>
    /// Brings a release that one device has seen to the account, and one that the account knows to this device. Called when the
    /// cloud save has been loaded.
    /// </summary>
    public void SaveGameVerData()
    {
        if (!IsDateEnforced) return;

        var ofAccount = UserDataManager.Instance.GetInt(AccountFlag);
        if (ofAccount >= 1) device.Set(DeviceFlag, ofAccount);
        else if (device.GetInt(DeviceFlag) >= 1) MarkReleased();
    }

    /// <summary>Appends the pop-ups of this version to the orders in which the two main screens offer them.</summary>
    public void SetPopWindowSort(List<GameState> main, List<GameState> myWorld)
    {
        main.Add(GameState.ExchangeKitPanel);
        main.Add(GameState.ExchangeCharactorPanel);
        myWorld.Add(GameState.ExchangeKitPanel);
        AddPopWindowListToGameStateList(main, myWorld);

        myWorld.Add(GameState.CumulateRechargePanel);
        myWorld.Add(GameState.SaleGiftDialog);

        GameState[] both = [GameState.EntityModelPopPanel, GameState.AchievementAniPanel];
        main.AddRange([.. both, GameState.TicketsRunOuDialog, GameState.TravelDiaryTaskRewardPanel]);
        myWorld.AddRange([.. both, GameState.TravelDiaryTaskRewardPanel]);
        if (!VipDataManager.Instance.IsMonthCardOpened()) myWorld.Add(GameState.StoreBannerPopPanel);

        main.AddRange(
        [
            GameState.OverallActivtyBar, GameState.CommonDialogUnlockLevel, GameState.AchievementCompensationPane,
                GameState.SkyDropGiftDialog,
        ]);
        myWorld.AddRange(
        [
            GameState.OverallActivtyBar, GameState.GachaCharGuidePanel, GameState.WishTreeActivityPanel, GameState.SkyDropGiftDialog,
        ]);
    }

    /// <summary>Appends the announcements of activities in the order of the version's table.</summary>
    public void AddPopWindowListToGameStateList(List<GameState> main, List<GameState> myWorld)
    {
        foreach (var window in SortedWindows())
        {
            if (!window.IsOffered) continue;
            myWorld.AddRange(window.Panels);
            if (!window.IsOnlyInMyWorld) main.AddRange(window.Panels);
        }
    }

    /// <summary>The activities by their place in the hub, from 1. Those without an announcement come last.</summary>
    public Dictionary<int, OverallActivityType> GetOverAllActivityTypeDic() => SortedWindows()
        .Select(window => window.Activity)
        .Concat(PopWindow.LastActivities)
        .Union(Enum.GetValues<OverallActivityType>())
        .Where(activity => activity != OverallActivityType.None)
        .Select((activity, i) => (activity, i))
        .ToDictionary(place => place.i + 1, place => place.activity);

    private static DateTime ReadReleaseDate()
    {
        var row = LocalModelManager.Instance.GameReleaseConfig_ActivityItem.GetBeanById(1);
        var text = Edition.Pick(row?.ReleaseDate_android_gp, row?.ReleaseDate_android_hardcore, row?.ReleaseDate_android_china);
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date)) return date;
        Log.Error("The release date of the next version can't be read; it counts as not released.");
        return DateTime.MaxValue;
    }

    private IEnumerable<PopWindow> SortedWindows() => PopRows
        .OrderBy(row => row.Order)
        .Select(row => PopWindow.Of((PopWindowType)row.Type))
        .OfType<PopWindow>();

    // The result is fixed until the next start, so that the content never changes during play.
    internal void NoteServerTime(bool isKnown, DateTime serverTime)
    {
        if (isKnown && serverTime > releaseDate) MarkReleased();
    }

    private void MarkReleased()
    {
        device.Set(DeviceFlag, 1);
        UserDataManager.Instance.SetInt(AccountFlag, 1);
    }
}
