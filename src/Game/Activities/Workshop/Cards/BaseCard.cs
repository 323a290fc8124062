using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>An enamel plate on a cart. It lies face down until it is touched, and turns before the cart has moved on.</summary>
public sealed class BaseCard : Component, IPointerDown
{
    private const float HalfTurn = 0.11f;
    private const float LeavingSeconds = 0.35f;
    private Motion? turn;

    public Image Front = null!;
    public SceneObject Plate = null!;
    public SceneObject Back = null!;
    public SceneObject Glow = null!;

    public enum State
    {
        Null, // face down
        Open, // turning over
        OpenFinished, // face up
        Close, // turning back
        Couple, // paired
    }

    /// <summary>Raised when the card lies face up.</summary>
    public Signal Opened { get; } = new();

    /// <summary>Raised when the player touches it.</summary>
    public Signal<BaseCard> Tapped { get; } = new();

    public Couplecard_Assets CardData { get; private set; } = new();

    public State Current { get; private set; }

    public void SetData(Couplecard_Assets card)
    {
        CardData = card;
        Front.Sprite = CouplecardDeal.PictureOf(card.Id);
        ShowFront(false);
    }

    public void OnPointerDown(PointerEvent e) => Tapped.Raise(this);

    public void Open()
    {
        if (Current != State.Null) return;
        Current = State.Open;
        HomeUi.PlaySound("card_flip");
        Turn(showsFront: true, () =>
        {
            Current = State.OpenFinished;
            Opened.Raise();
        });
    }

    public void Close()
    {
        Current = State.Close;
        Turn(showsFront: false, () => Current = State.Null);
    }

    /// <summary>It was paired: it lights up and leaves the cart.</summary>
    public void Couple()
    {
        Current = State.Couple;
        turn?.Kill();
        ShowFront(true);
        Glow.SetActive(true);
        Owner.LocalScale = Vector3.One;
        Animate.Scale(Owner, 1.18f, LeavingSeconds / 2).OnDone(() => Animate.Scale(Owner, 0, LeavingSeconds).Ease(Ease.InBack));
    }

    private void ShowFront(bool isShown)
    {
        Plate.SetActive(isShown);
        Back.SetActive(!isShown);
    }

    private void Turn(bool showsFront, Action done)
    {
        turn?.Kill();
        turn = Animate.Scale(Owner, new Vector3(0, 1.06f, 1), HalfTurn).Ease(Ease.InQuad).OnDone(() =>
        {
            ShowFront(showsFront);
            turn = Animate.Scale(Owner, 1, HalfTurn).Ease(Ease.OutQuad).OnDone(done);
        });
    }
}
