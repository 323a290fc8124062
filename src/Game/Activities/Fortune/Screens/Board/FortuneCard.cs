/*
 * Plays one card through a floor: Lay deals it open, TurnFaceDown and Mix hide it, and Reveal
 * shows the drawn item. The routines are meant to be waited for in that order, since each starts
 * from the pose the last one left. Reveal leaves the card moved, enlarged and in front, and the
 * next Lay undoes this through PutBack.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>A card on the bellboy's tray.</summary>
public sealed class FortuneCard : Component
{
    /// <summary>
    /// Seconds for half a flip; a whole one takes 0.28.
    /// </summary>
    private const float HalfTurn = 0.14f;
    private const float ShownScale = 1.4f;
    private const float RewardSeconds = 0.35f;
    private const float BombSeconds = 0.8f;

    public FortuneItemView Front = null!;
    public SceneObject Back = null!;
    public Image Face = null!;
    public Sprite CommonFace = null!;
    public Sprite BombFace = null!;
    public Sprite RewardFace = null!;

    /// <summary>
    /// The pose the card was created with. PutBack returns to it however the last floor ended.
    /// </summary>
    private Vector2 place;
    private int depth;

    /// <summary>Lays the card open on its place.</summary>
    public void Lay(FortuneItemData item, float delay)
    {
        // Must come first: it stops old animations that would fight the new ones, and wakes a card
        // that was hidden.
        PutBack();
        Paint(item, CommonFace);
        Flip(isOpen: true);
        Owner.LocalScale = Vector3.Zero;
        Animate.Scale(Owner, 1, 0.28f).Ease(Ease.OutBack).Delay(delay);
    }

    public IEnumerator TurnFaceDown()
    {
        yield return Turn(() => Flip(isOpen: false));
    }

    /// <summary>Slides to the middle of the tray and back.</summary>
    public IEnumerator Mix()
    {
        yield return Animate.Place(Rect!, place with { X = 0 }, 0.2f).Ease(Ease.InOutSine);
        yield return Animate.Place(Rect!, place, 0.24f).Ease(Ease.OutBack);
    }

    /// <summary>Comes forward and shows what lies under the player's finger.</summary>
    public IEnumerator Reveal(FortuneItemData item)
    {
        Owner.MoveToFront();
        // Not waited for, so the slide runs beside the flip; two half turns make both last 0.28
        // seconds.
        Animate.Place(Rect!, place with { X = 0 }, HalfTurn * 2).Ease(Ease.OutQuad);
        yield return Turn(() =>
        {
            // Painted only while the card is edge-on, so the player never sees the picture change.
            Paint(item, item.IsBomb ? BombFace : RewardFace);
            Flip(isOpen: true);
            HomeUi.PlaySound(item.IsBomb ? "fortune_boom" : "fortune_flop");
        });
        yield return Animate.Scale(Owner, ShownScale, 0.25f).Ease(Ease.OutBack);
        if (item.IsBomb) Animate.Shake(Owner, 6);
        // With flip and growth, a reward takes 0.28 + 0.25 + 0.35 = 0.88 seconds and a bomb 1.33.
        yield return Wait.Seconds(item.IsBomb ? BombSeconds : RewardSeconds);
        if (item.IsBomb) Animate.Kill(Owner);
    }

    protected override void OnCreated() => (place, depth) = (Rect!.AnchoredPosition, Owner.Index);

    private void PutBack()
    {
        Animate.Kill(Owner);
        // Scaling and shaking run on the owner but sliding runs on the rect, so both are stopped.
        Animate.Kill(Rect!);
        Owner.SetActive(true);
        Owner.Index = depth;
        (Rect!.AnchoredPosition, Owner.LocalAngles) = (place, Vector3.Zero);
    }

    private void Paint(FortuneItemData item, Sprite face)
    {
        Front.Show(item);
        // A bomb keeps its own face whatever the caller passes, so it can be recognised when the
        // cards are dealt open.
        Face.Sprite = item.IsBomb ? BombFace : face;
    }

    private void Flip(bool isOpen)
    {
        Front.Owner.SetActive(isOpen);
        Back.SetActive(!isOpen);
    }

    private IEnumerator Turn(Action change)
    {
        // Squeezes the width to nothing, lets the caller swap the sides, then widens again.
        yield return Animate.Scale(Owner, new Vector3(0, 1.08f, 1), HalfTurn).Ease(Ease.InQuad);
        change();
        yield return Animate.Scale(Owner, 1, HalfTurn).Ease(Ease.OutQuad);
    }
}
