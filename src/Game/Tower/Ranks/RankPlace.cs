using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tower;

/// <summary>Shows one player of a rank list: as a row, or on a step of the podium. A tap visits them.</summary>
public sealed class RankPlace : Component
{
    private RankedPlayer? player;

    public Text? Place;
    public PlayerAvatar? Avatar;
    public Text PlayerName = null!;
    public Text? Score;
    public Text? Time;

    /// <summary>What a place shows only when somebody has taken it.</summary>
    public SceneObject? Taken;
    public Text? FreeNumber;

    // Only the arena's lists have these two.
    public ArenaTierController? Tier;
    public List<ArenaBadge> Badges = [];

    /// <summary>Told when this player is reported after the visit.</summary>
    [NotStored]
    public ReportType ReportType { get; set; }

    public void Show(RankedPlayer shown)
    {
        player = shown;
        Get<Button>()?.Enabled = shown is { IsOwn: false, UserId: not "" };
        Taken.OrNone()?.SetActive(shown is not { UserId: "", Name: "" });
        FreeNumber.OrNone()?.Text = $"{shown.Place}";
        Place.OrNone()?.Text = shown.PlaceText ?? (shown.Place > 0 ? $"{shown.Place}" : "–");
        Score.OrNone()?.Text = shown.Score;
        Time.OrNone()?.Text = shown.Time;
        Time.OrNone()?.Owner.SetActive(shown.Time != "");
        Tier.OrNone()?.SetData(shown.Tier);
        for (var i = 0; i < Badges.Count; i++) Badges[i].Show(shown.Badges.ElementAtOrDefault(i));
        Badges.FirstOrDefault().OrNone()?.Owner.Parent!.SetActive(shown.Badges.Count > 0);
        PlayerName.SetTextWithEllipsis(NameOf(shown));
        if (shown.IsOwn) Avatar.OrNone()?.ShowOwn();
        else Avatar.OrNone()?.Show(shown.Head, shown.Frame);
    }

    private static string NameOf(RankedPlayer shown) => shown switch
    {
        { IsOwn: true } => ProfileUi.ShownName(PlayerDataManager.Instance.GetPlayerName(), shown.UserId),
        { UserId: "" } => shown.Name,
        _ => ProfileUi.ShownName(shown.Name, shown.UserId),
    };

    private void OnVisit()
    {
        if (player is not { IsOwn: false, UserId: not "" }) return;

        if (ReportType == ReportType.ArenaRank) OstrelMgr.Instance.SendAfData("Arena_click_visit", "1");
        OtherPlayerDataManager.Instance.SetReportType(ReportType);
        OtherPlayerDataManager.Instance.ShowOtherPlayerInfo(player.UserId);
    }
}
