using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Head, name and progress of the viewed player: all that is shown of a closed card.</summary>
public sealed class OtherPlayerAccountItem : Component
{
    public PlayerAvatar Avatar = null!;
    public Text NameText = null!;
    public Text ProgressText = null!;

    protected override void OnStart()
    {
        var name = ShownName(Viewed.GetPlayerName(), Viewed.GetUserId());
        Avatar.Show(Viewed.GetPlayerIcon(), Viewed.GetPlayerIconBg());
        NameText.Text = Texts.Labelled(TextId.ProfileName, name);
        var total = Me.MathfProgressData().AllCount;
        var finished = Math.Clamp(Viewed.HadFinishedLevelCount(), 0, total);
        ProgressText.Text = Texts.Labelled(TextId.CollectionProgress, $"{finished}/{total}");
    }
}
