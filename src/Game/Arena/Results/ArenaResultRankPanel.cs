using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Arena;

/// <summary>The player's best place of the week, for a few seconds. Its data is the place, from 1.</summary>
public sealed class ArenaResultRankPanel : DataPanelBase
{
    public PlayerAvatar Avatar = null!;
    public Text NameText = null!;
    public Text PlaceText = null!;

    public override void Init(object? data)
    {
        Avatar.ShowOwn();
        NameText.Text = ProfileUi.ShownName(PlayerDataManager.Instance.GetPlayerName(), ProfileUi.MyId);
        PlaceText.Text = Texts.Labelled(TextId.ArenaPlace, $"{data}");
    }

    public override void Reset()
    {
    }
}
