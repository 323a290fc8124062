using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>A handcart that carries some cards up the road.</summary>
public sealed class BaseVehicle : Component
{
    private const float SecondsToSide = 0.7f;
    private const float SideScale = 0.55f;

    /// <summary>A place for each card that it can carry.</summary>
    public SceneObject[] Seats = [];

    /// <summary>Every card is a copy of it.</summary>
    public BaseCard Card = null!;

    public IReadOnlyList<BaseCard> Cards { get; private set; } = [];

    /// <summary>All its cards were paired; it has left the road.</summary>
    public bool IsDone { get; private set; }

    public void SetData(IReadOnlyList<Couplecard_Assets> rows)
    {
        Cards = [.. rows.Select((row, seat) =>
        {
            var card = Card.Owner.Copy(Seats[seat]).Get<BaseCard>()!;
            card.Owner.SetActive(true);
            card.SetData(row);
            return card;
        })];
    }

    public void Move(float way)
    {
        if (!IsDone) Rect!.AnchoredPosition += new Vector2(0, way);
    }

    /// <summary>Stands at the side of the road from now on, out of the way of the others.</summary>
    public void Leave(float side)
    {
        IsDone = true;
        Owner.MoveToBack();
        var place = Rect!.AnchoredPosition with { X = side };
        Animate.Place(Rect, place, SecondsToSide).Ease(Ease.InOutQuad).Delay(SecondsToSide);
        Animate.Scale(Owner, SideScale, SecondsToSide).Delay(SecondsToSide);
    }

    /// <summary>Shows that it has reached the end of the road.</summary>
    public void Crash() => Animate.Shake(Owner, degrees: 5, swings: 8).Loops(2);
}
