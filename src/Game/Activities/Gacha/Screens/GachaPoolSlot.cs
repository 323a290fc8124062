/*
 * Renders one GachaLess record as a count, a line on when a draw is certain, and a picture chosen
 * by the record's type.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Levels or pieces that are still to be won, and the draws until the next one is certain.</summary>
public sealed class GachaPoolSlot : Component
{
    public RewardPicture ItemImg = null!;
    public Text ItemCount = null!;
    public Text ItemDesc = null!;

    public void Show(GachaLess entry)
    {
        ItemCount.Text = $"{entry.curNum}/{entry.total}";
        // With less at 1 the text takes no number; at 5 it is filled in with 5.
        ItemDesc.Text = entry.less == 1 ? Texts.Get(TextId.CertainNextDraw) : Texts.Get(TextId.CertainWithin, entry.less);
        var form = entry.type == GachaLess.SecondPieces ? CharacterForm.Second : CharacterForm.First;
        // The first level pictures the whole kit, so its list must not be empty. Every other type
        // shows a character's pieces, in the second form for SecondPieces alone.
        if (entry.type == GachaLess.Levels) ItemImg.ShowLevel((PuzzleName)PlayerDataManager.Instance.GetKitLevelList((Kit)entry.kitId)[0]);
        else ItemImg.ShowGoods(CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(entry.charId, form));
    }
}
