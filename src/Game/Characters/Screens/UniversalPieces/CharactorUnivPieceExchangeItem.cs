/*
 * Shows the price and the picture of one piece of one form, and hands a click with that form to
 * the callback given to Init.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The trade for one piece of one form.</summary>
public sealed class CharactorUnivPieceExchangeItem : Component
{
    public Text formText = null!;
    public Image univPieceImage = null!;
    public Text univPieceNumText = null!;
    public Image pieceImage = null!;

    private CharactorLevel _charactorLevel;
    private Action<CharactorLevel>? _clickCallback;

    /// <summary>
    /// Two universal pieces for the second form, one for any other value.
    /// </summary>
    public static int NeedOf(CharactorLevel form) => form == CharactorLevel.Second ? 2 : 1;

    public void Init(CharactorData data, CharactorLevel form, GoodsType cost, Action<CharactorLevel> onClick)
    {
        (_charactorLevel, _clickCallback) = (form, onClick);
        var (have, need) = (CharacterUi.CountOf(cost), NeedOf(form));
        formText.Text = data.GetName(form);
        univPieceImage.Sprite = CharacterUi.IconOf(cost);
        // The count held turns red below the need: 1 held for the second form reads 1/2 in red, 2
        // held reads 2/2 in green.
        univPieceNumText.Text = $"<color={(have < need ? "#ff5c5c" : "#40c43a")}>{have}</color>/<color=#4e5360>{need}</color>";
        pieceImage.Sprite = CharacterUi.IconOf(data.GetRealPieceGoodsType(form));
    }

    public void OnExchangeClickCallBack() => _clickCallback?.Invoke(_charactorLevel);
}
