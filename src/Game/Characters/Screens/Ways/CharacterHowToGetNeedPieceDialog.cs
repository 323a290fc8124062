/*
 * Finds which form of the shown character the given pieces belong to, names them after it and
 * lists the character's piece ways through ShowWays.
 */
namespace Brenvale.Game.Characters;

/// <summary>Where the pieces of the shown character come from. Its input is their goods type.</summary>
public sealed class CharacterHowToGetNeedPieceDialog : HowToGetDialog
{
    protected override GameState State => GameState.CharacterHowToGetNeedPieceDialog;

    public override void Init(object? data)
    {
        if (data is not GoodsType piece || ShownCharacter is not { } character) return;
        // The first form wins if both share a goods type. Pieces of neither give None, which
        // changes the name but not the ways listed.
        var form = piece == character.GetRealPieceGoodsType(CharacterForm.First) ? CharacterForm.First
            : piece == character.GetRealPieceGoodsType(CharacterForm.Second) ? CharacterForm.Second
            : CharacterForm.None;
        IconImage.Sprite = CharacterUi.IconOf(piece);
        GoodsNameText.Text = Texts.Get(TextId.CharacterPieceName, character.GetName(form));
        ShowWays(character.PieceWays, character, WayOrigin.PieceDialog);
    }
}
