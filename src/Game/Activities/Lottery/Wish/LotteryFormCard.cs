using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>One form of the selected character as a large playing card, with the pieces that the player has of it.</summary>
public sealed class LotteryFormCard : Component
{
    public CharacterForm Form;
    public RewardPicture RoleImage = null!;
    public RewardPicture PieceImage = null!;
    public Text PieceNumText = null!;
    public Text FormNameText = null!;
    public Tween Flip = null!;

    private CharacterData? shown;

    public void Show(CharacterData character)
    {
        PieceNumText.Text = Texts.Times(character.GetHadPieceCount(Form));
        if (character == shown) return;

        shown = character;
        var picture = CharacterPictures.FullBody(character, Form);
        RoleImage.ShowBundle(picture, picture);
        PieceImage.ShowGoods(character.GetPieceGoodsType(Form));
        FormNameText.Text = character.GetName(Form);
        Flip.Restart();
    }
}
