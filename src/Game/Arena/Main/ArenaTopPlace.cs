/*
 * Shows who leads the season on the entrance to the rank list. A caller hands the season to Show,
 * which sets the label, the visibility, the leader and the like badge in one go. After that the
 * listeners from OnStart renew the badge and the leader as ArenaManager raises its signals.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The way into the rank list, with the player who leads it.</summary>
public sealed class ArenaTopPlace : Component
{
    public Text RankListBtnText = null!;

    /// <summary>Shown while nobody leads.</summary>
    public SceneObject RankBtnObj = null!;
    public SceneObject RankTopObj = null!;
    public PlayerAvatar RankTopPlayerHead = null!;
    public Text RankTopPlayerText = null!;
    public SceneObject LikeRedPointImg = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Show(ArenaGloableMessageData season)
    {
        var isCounting = season.ArenaState == ArenaStatus.SETTLE_ACCOUNTS;
        RankListBtnText.Text = Texts.Get(isCounting ? TextId.KitRankSettling : TextId.KitRanking);
        Owner.SetActive(!Arena.IsRemoteNotOpen());
        // While ranks are being settled null goes in, so the plain button appears even if the
        // season data still names a leader.
        ShowLeader(isCounting ? null : season.rankData);
        ShowLikes();
    }

    protected override void OnStart()
    {
        this.Listen(Arena.LikesChanged, ShowLikes);
        this.Listen(Arena.RanksAnswered, (_, reply) =>
        {
            // Ranks count from 0, so 0 is the leader. A failed reply, or a list without that rank,
            // leaves the present display alone.
            if (reply?.data?.rankList.Find(player => player.rank == 0) is { } leader) ShowLeader(leader);
        });
    }

    private void ShowLeader(ArenaRankListItemData? leader)
    {
        RankBtnObj.SetActive(leader is null);
        RankTopObj.SetActive(leader is not null);
        if (leader is null) return;

        RankTopPlayerHead.Show(leader.avatar, leader.avatarFrame);
        RankTopPlayerText.Text = leader.name;
    }

    private void ShowLikes() => LikeRedPointImg.SetActive(Arena.CanShowLikeRedPoint());

    private void OnClick() => Arena.ShowRankList();
}
