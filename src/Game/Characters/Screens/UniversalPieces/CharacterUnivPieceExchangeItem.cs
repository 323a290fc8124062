/*
 * Shows one form's trade, with the universal pieces held against those needed, and passes a click
 * on with its form to the callback from Init.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The trade for one piece of one form.</summary>
public sealed class CharacterUnivPieceExchangeItem : Component
{
    public Text FormText = null!;
    public Image UnivPieceImage = null!;
    public Text UnivPieceNumText = null!;
    public Image PieceImage = null!;
    public Button ExchangeBtn = null!;

    private CharacterForm characterLevel;
    private Action<CharacterForm>? clickCallback;

    /// <summary>
    /// Shared with the dialog, so the price shown and the price checked on a click are the same.
    /// </summary>
    public static int NeedOf(CharacterForm form) => form == CharacterForm.Second ? 2 : 1;

    public void Init(CharacterData data, CharacterForm form, GoodsType cost, Action<CharacterForm> onClick)
    {
        (characterLevel, clickCallback) = (form, onClick);
        var (have, need) = (CharacterUi.CountOf(cost), NeedOf(form));
        FormText.Text = data.GetName(form);
        UnivPieceImage.Sprite = CharacterUi.IconOf(cost);
        // Holding 1 for the second form gives 1/2 with the 1 in red; from 2 on it is green.
        UnivPieceNumText.Text = $"<color={(have < need ? "#ff5c5c" : "#40c43a")}>{have}</color>/<color=#4e5360>{need}</color>";
        // Only the look changes here: the dialog answers a click without enough pieces by showing
        // their sources.
        ExchangeBtn.IsFaded = have < need;
        PieceImage.Sprite = CharacterUi.IconOf(data.GetRealPieceGoodsType(form));
    }

    public void OnExchangeClickCallBack() => clickCallback?.Invoke(characterLevel);
}
