/*
 * Draws one slot of the wheel and carries the light that TurnTablePanel moves around. Show sets
 * the whole look from the slot, and Press and IsLit are then driven by the panel's routines.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One lift button of the lucky wheel with its prize.</summary>
public sealed class TurnTableItem : Component
{
    private const float TakenAlpha = 0.35f;
    private const float PressSeconds = 0.12f;

    public SceneObject Lit = null!;
    public SceneObject Off = null!;
    public SceneObject GetBgImg = null!;
    public Image CoinImg = null!;
    public Text DayRewardNumText = null!;

    private string name = "";

    /// <summary>
    /// The active state of Lit is the only record of the light, so there is no second value to keep
    /// in step.
    /// </summary>
    [NotStored]
    public bool IsLit
    {
        get => Lit.ActiveSelf;
        set => Lit.SetActive(value);
    }

    public void Show(TurnTableSlot slot)
    {
        // Kept for OnClick, which has no slot at hand when it names the prize.
        name = slot.Item.Name;
        CoinImg.Sprite = IconManager.Instance.GetSpriteByIconId(slot.Item.ItemIcon);
        CoinImg.Alpha = slot.IsTaken ? TakenAlpha : 1;
        DayRewardNumText.Text = slot.IsTaken ? "" : Texts.Times(slot.Item.ItemCount);
        Off.SetActive(slot.IsTaken);
        GetBgImg.SetActive(slot.IsTaken);
        // Each redraw puts the light out, so a refresh during a run would wipe the lit button.
        IsLit = false;
    }

    /// <summary>The button goes in and comes back.</summary>
    public void Press() => Animate.Scale(Owner, 0.85f, PressSeconds).OnDone(() => Animate.Scale(Owner, 1, PressSeconds).Ease(Ease.OutBack));

    private void OnClick() => Ui.UIManager.Instance.ShowToast(name);
}
