using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The likes of one of last week's first three; a tap gives one more.</summary>
public sealed class ArenaLikeButton : Component
{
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

    public void OnClick() => Owner.GetAbove<ArenaRankLastSeasonListPanel>()!.Like(userId);

    private void RefreshDot() => Dot.SetActive(ArenaManager.Instance.GetLeftLikeCount() > 0);
}
