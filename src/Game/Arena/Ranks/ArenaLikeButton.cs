using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The likes of one of last week's first three; a tap gives one more.</summary>
public sealed class ArenaLikeButton : Component
{
    private const float SwollenSize = 1.4f;
    private const float SwellSeconds = 0.3f;

    private string userId = "";

    public Text Count = null!;
    public SceneObject Dot = null!;

    public void Show(ArenaRankListItemData winner)
    {
        Owner.SetActive(true);
        (userId, Count.Text) = ($"{winner.id}", $"{winner.like}");
        RefreshDot();
    }

    public void Refresh(ArenaLikeData like)
    {
        if (like.toUserId == userId) Count.Text = $"{like.toUserLikeNum}";
        RefreshDot();
    }

    /// <summary>Swells and then gives the like; without one left it says so.</summary>
    public void OnClick()
    {
        if (ArenaManager.Instance.GetLeftLikeCount() < 1) HomeUi.Toast(TextId.ArenaNoLikes);
        else Animate.Scale(Owner, SwollenSize, SwellSeconds).Ease(Ease.OutQuad).OnDone(Shrink);
    }

    private void Shrink() =>
        Animate.Scale(Owner, 1, SwellSeconds).Ease(Ease.OutQuad).OnDone(() => ArenaManager.Instance.RequestLike(userId));

    private void RefreshDot() => Dot.SetActive(ArenaManager.Instance.GetLeftLikeCount() > 0);
}
