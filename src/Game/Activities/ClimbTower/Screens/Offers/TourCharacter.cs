/*
 * Shows the world tour's character with the number of its pieces and a text that depends on
 * whether it is unlocked. Refresh reads live data on start, on a change of language and on a
 * change of goods, so pieces that arrive while the panel is open are counted. From here the player
 * goes to the characters panel or back to the tower's activity screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The end of the world tour: how many pieces of its character the player has now.</summary>
public sealed class TourCharacter : TowerPanel
{
    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public Text CountText = null!;
    public Text InfoText = null!;

    private static ClimbTowerAroundWorldActivityManager Tour => ClimbTowerAroundWorldActivityManager.Instance;

    protected override void OnStart()
    {
        Picture.ShowGoods(Tour.PieceGoods);
        this.Listen(LanguageManager.LanguageChanged, Refresh);

        // The last card's pieces are still on their way.
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        NameText.Text = Tour.CharacterName;
        CountText.Text = Texts.Get(TextId.CharacterOwned, PlayerDataManager.Instance.GetGoods(Tour.PieceGoods));
        // A character without data gives null here, which counts as not unlocked, so the text is
        // PiecesBringHome.
        var isHome = CharacterDataManager.Instance.GetCharacterDataById(Tour.CharacterID)?.IsUnlocked() == true;
        InfoText.Text = Texts.Get(isHome ? TextId.MorePiecesOf : TextId.PiecesBringHome, Tour.CharacterName);
    }

    private void OnGoClick()
    {
        Ui.HideAllUI();
        Ui.ShowCharactersPanelByEnterType(Tour.CharacterID);
    }

    private void OnCloseClick()
    {
        Close();
        Ui.HideUI(Screens.Board);
        OverallActivityManager.Instance.OpenOverallActivityUI(Tower.Kind);
    }
}
