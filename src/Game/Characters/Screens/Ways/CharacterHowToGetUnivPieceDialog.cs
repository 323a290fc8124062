/*
 * Names the pieces by the level tag of the character's SpecialId and offers a single gacha way
 * built here, not taken from the character's own ways.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>Where universal pieces come from. Its input is a list of their goods type and the character's id.</summary>
public sealed class CharacterHowToGetUnivPieceDialog : HowToGetDialog
{
    public Text DesText = null!;

    protected override GameState State => GameState.CharacterHowToGetUnivPieceDialog;

    public override void Init(object? data)
    {
        // Needs at least two entries, goods type then character id, and ignores further ones. A
        // shorter list or an id without a record changes nothing.
        if (data is not List<int> list || list is not [var piece, var id, ..] || CharacterUi.RecordOf(id) is not { } character) return;
        var property = LevelTagManager.Instance.GetLevelTagName(character.SpecialId);
        IconImage.Sprite = CharacterUi.IconOf((GoodsType)piece);
        GoodsNameText.Text = property;
        DesText.Text = Texts.Get(TextId.UnivPieceUse, property);
        DesText.Owner.SetActive(true);
        // This origin makes the row's button go on to the gacha panel's Gift function.
        ShowWays([new CharacterWay(CharacterGetManner.GaCha, [], TextId.LuckyDraw)], character, WayOrigin.UnivPieceDialog);
    }
}
