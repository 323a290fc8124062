using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The way into the rank list, with the player who leads it.</summary>
public sealed class ArenaTopPlace : Component
{
    public Text rankListBtnText = null!;

    /// <summary>Shown while nobody leads.</summary>
    public SceneObject rankBtnObj = null!;
    public SceneObject rankTopObj = null!;
    public PlayerAvatar rankTopPlayerHead = null!;
    public Text rankTopPlayerText = null!;
    public SceneObject likeRedPointImg = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Show(ArenaGloableMessageData season)
    {
        var isCounting = season.ArenaState == ArenaStatus.SETTLE_ACCOUNTS;
        rankListBtnText.Text = Texts.Get(isCounting ? TextId.KitRankSettling : TextId.KitRanking);
        Owner.SetActive(!Arena.IsRemoteNotOpen());
        ShowLeader(isCounting ? null : season.rankData);
        ShowLikes();
    }

    protected override void OnStart()
    {
        this.Listen(Arena.ArenaLeftLikeNumChanaged, ShowLikes);
        this.Listen(Arena.ArenaRankListCallBack, (_, reply) =>
        {
            if (reply?.data?.rankList.Find(player => player.rank == 0) is { } leader) ShowLeader(leader);
        });
    }

    private void ShowLeader(ArenaRankListItemData? leader)
    {
        rankBtnObj.SetActive(leader is null);
        rankTopObj.SetActive(leader is not null);
        if (leader is null) return;

        rankTopPlayerHead.Show(leader.avatar, leader.avatarFrame);
        rankTopPlayerText.Text = leader.name;
    }

    private void ShowLikes() => likeRedPointImg.SetActive(Arena.CanShowLikeRedPoint());

    private void OnClick() => Arena.ShowRankList();
}
