/*
 * Draws the combo manager's burn state as one bar with two faces: progress and a count in normal
 * play, seconds left while burning. The manager's events lead to ShowPieces or ShowSecondsLeft,
 * which both pass through Show, and no game state is kept here. The guide takes two steps, and its
 * end goes on to the handler that starts burning.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The gauge of a combo level: pieces fill it, a tap on it starts burning mode, and burning drains it.</summary>
public sealed class BurnGauge : Component
{
    private const float StepSeconds = 0.1f;

    public Image CombosProgressImage = null!;
    public Text CombosPieceCountText = null!;
    public Text CombosLeftTimeText = null!;

    /// <summary>Shows that burning can be started.</summary>
    public SceneObject CombosPs = null!;

    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    protected override void OnCreated()
    {
        var combos = Combos;
        this.Listen(combos.BurnProgressed, (_, _, _) => ShowPieces());
        this.Listen(combos.BurnEnded, ShowPieces);
        this.Listen(combos.TimeChanged, ShowSecondsLeft);
        this.Listen(combos.GuideStarted, ShowGuide);
        ShowPieces();
    }

    private void OnBurnBtnCallBack()
    {
        // All three conditions must allow the start; otherwise the tap is dropped without a sound.
        if (Combos.IsGuide || Combos.GetComBosMode() != ComBosMode.NormalMode || !Combos.CanTriggerBurnCount()) return;
        LevelSounds.Play("whoosh");
        Combos.StartBurning();
    }

    private void ShowPieces()
    {
        CombosPieceCountText.Text = $"{Combos.GetCanUseTriggerBurnCount()}";
        Show(isBurning: false, Combos.GetCurBurnProgress(), StepSeconds);
    }

    private void ShowSecondsLeft(float seconds)
    {
        if (seconds < 0) return;
        CombosLeftTimeText.Text = $"{MathF.Ceiling(seconds)}s";
        // The bar glides for one second towards the value due a second later: with 5 seconds left
        // the text reads 5s and the fill heads for 4 / BurningTime. Below one second the target is
        // held at 0.
        Show(isBurning: true, Math.Max(seconds - 1, 0) / ComBosPuzzleManager.BurningTime, 1);
    }

    private void Show(bool isBurning, float fill, float seconds)
    {
        CombosLeftTimeText.Owner.SetActive(isBurning);
        CombosPieceCountText.Owner.SetActive(!isBurning);
        CombosPs.SetActive(!isBurning && Combos.CanTriggerBurnCount());
        var bar = CombosProgressImage;
        // Ends the previous glide, or two motions would write the same fill amount.
        Animate.Kill(bar);
        Animate.Float(bar, () => bar.FillAmount, value => bar.FillAmount = value, fill, seconds).Ease(Ease.Linear);
    }

    private void ShowGuide() => Combos.ShowCombosPopGuide(1, Owner, ShowSecondGuideStep, Vector3.Zero, true, TextId.CombosGuideFill);

    private void ShowSecondGuideStep()
    {
        var hand = GetScreenPositionFromUI.GetScreenPosition(Owner, UIManager.Instance.UiCanvasList[(int)UIGroup.FIRST]);
        Combos.ShowCombosPopGuide(2, Owner, EndGuide, new Vector3(hand, 0), true, TextId.CombosGuideBurn);
    }

    private void EndGuide()
    {
        // Must be cleared before the handler below is called, because that returns at once while a
        // guide is on.
        Combos.IsGuide = false;
        Combos.SetPopGuideFinishVal(1);
        OnBurnBtnCallBack();
    }
}
