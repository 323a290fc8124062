using Brenvale.Engine;
using Brenvale.Game.Player;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>A head in its frame, for any player. What has no picture is shown as the first head or frame.</summary>
public class PlayerAvatar : Component
{
    public Image Head = null!;
    public Image Frame = null!;

    internal static PlayerIconBg OwnFrame => Me.GetPlayerIconBg(Me.IsVipInEffect());

    public void ShowOwn() => Show(Me.GetPlayerIcon(), OwnFrame);

    public void Show(PlayerIcon head, PlayerIconBg frame) => Show($"{head}", $"{frame}");

    /// <summary>Takes the names that a player's summary holds.</summary>
    public void Show(string head, string frame)
    {
        var looks = PlayerHeadManager.Instance;
        Head.Sprite = looks.GetPlayerAvaterSprite(head).OrNone() ?? looks.GetPlayerAvaterSprite(nameof(PlayerIcon.Icon00));
        Frame.Sprite = looks.GetPlayerAvaterFrameSprite(frame).OrNone() ?? looks.GetPlayerAvaterFrameSprite(nameof(PlayerIconBg.IconBg00));
        Frame.Owner.GetOrAdd<PlayerIconBgEffect>();
    }
}
