using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>A head in its frame, for any player. What has no picture is shown as the first head or frame.</summary>
public class PlayerAvatar : Component
{
    public Image Head = null!;
    public Image Frame = null!;

    internal static PlayerIconBg OwnFrame => Me.GetPlayerIconBg(Me.IsVipInEffect());

    /// <summary>The first one for a name that is unknown.</summary>
    public static PlayerIcon HeadNamed(string name) => Enum.TryParse<PlayerIcon>(name, out var head) ? head : default;

    public static PlayerIconBg FrameNamed(string name) => Enum.TryParse<PlayerIconBg>(name, out var frame) ? frame : default;

    public void ShowOwn() => Show(Me.GetPlayerIcon(), OwnFrame);

    public void Show(PlayerIcon head, PlayerIconBg frame) => Show($"{head}", $"{frame}");

    /// <summary>Takes the names that a player's summary holds.</summary>
    public void Show(string head, string frame)
    {
        var looks = PlayerHeadManager.Instance;
        Head.Sprite = looks.GetPlayerAvatarSprite(head).OrNone() ?? looks.GetPlayerAvatarSprite(nameof(PlayerIcon.Icon00));
        Frame.Sprite = looks.GetPlayerAvatarFrameSprite(frame).OrNone() ?? looks.GetPlayerAvatarFrameSprite(nameof(PlayerIconBg.IconBg00));
        Frame.Owner.GetOrAdd<PlayerIconBgEffect>();
    }
}
