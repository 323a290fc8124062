using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The top strip of a visit: the way back, and the own props or the report button.</summary>
public sealed class PlayerTopInfoUI : Component
{
    public SceneObject Counters = null!;
    public SceneObject ReportBtn = null!;

    public void OnBackBtnClick() => Viewed.Leave(ExitOtherPlayerWorldManner.BackToRank);

    public void ReportBtnHandle() => PlayerReports.Ask(Viewed.GetUserId(), Viewed.GetReportType(), () =>
    {
        Viewed.SetReportType(ReportType.None);
        ReportBtn.SetActive(false);
    });

    protected override void OnStart()
    {
        var isOther = Viewed.GetEnterType() == EnterOtherWorldType.Other;
        Counters.SetActive(!isOther);
        ReportBtn.SetActive(isOther && Viewed.GetReportType() != ReportType.None);
    }
}
