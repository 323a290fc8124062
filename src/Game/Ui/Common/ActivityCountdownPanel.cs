using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Ui;

/// <summary>Tells how many days an activity has left.</summary>
public sealed class ActivityCountdownPanel : DataPanelBase
{
    private const int EndsIn = 3037;
    private const int EndsToday = 3038;
    private const int Days = 338;

    public Text CountdownText = null!;
    public Text TodayEndText = null!;

    private ActivityCountdownData? _countdownData;

    public override void Init(object? data) => _countdownData = data as ActivityCountdownData;

    public override void Reset()
    {
    }

    public void OnBgClick()
    {
        UIManager.Instance.HideUI(GameState.ActivityCountdownPanel);
        OverallActivityManager.Instance.ActivityCountdownPanelCloseEvent?.Invoke();
    }

    protected override void OnStart()
    {
        if (_countdownData is not { } data) return;

        var texts = LanguageManager.Instance;
        var kit = PlayerDataManager.Instance.GetKitDataById((Kit)data.KitId) is { } found ? texts.GetInfoByID(found.kitNameID) : "";
        CountdownText.Text = Say(EndsIn, kit) + $"<b><size=50><color=#F1683e>{data.LeftDays}{texts.GetInfoByID(Days)}</color></size></b>";
        TodayEndText.Text = Say(EndsToday, kit);
        CountdownText.Owner.SetActive(data.LeftDays > 0);
        TodayEndText.Owner.SetActive(data.LeftDays <= 0);
        if (data.ActivityType != OverallActivityType.None) OverallActivityManager.Instance.SetActivityCountdownPanelShow(data.ActivityType);
    }

    private static string Say(int text, string kit) =>
        string.Format(CultureInfo.InvariantCulture, LanguageManager.Instance.GetInfoByID(text), kit);
}
