using System.Numerics;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// A piece that the player has placed, or is about to place. Its template has the children "Box" (what may not touch others while it is
/// moved), "Plane" (the mark below it), "Ground" (the plate it stands on) and "ClickCollision" (what taps hit).
/// </summary>
public sealed class DecorateObjItem : Component
{
    public const string BlockingTag = "houseBuildBox";

    /// <summary>The name of a piece that the server does not know yet.</summary>
    public const string Unplaced = "-1";

    private const float BounceSeconds = 0.45f;
    private const float BounceDepth = 0.22f;

    private PiecePlace current;

    public HouseModelBase Model { get; private set; } = null!;

    /// <summary>The server's name for this placement.</summary>
    public string UUID { get; private set; } = Unplaced;

    public bool IsUnplaced => UUID is "" or Unplaced;

    /// <summary>The place that the server knows.</summary>
    public PiecePlace Origin { get; private set; }

    [NotStored]
    public PiecePlace Current
    {
        get => current;
        set
        {
            current = value;
            (Owner.LocalPosition, Owner.LocalScale, Owner.LocalAngles) = (value.Position, new(value.Scale), new(0, value.Angle, 0));
        }
    }

    public void Init(HouseModelBase model, string uuid, PiecePlace place)
    {
        (Model, UUID) = (model, uuid);
        SetStoredPlace(place);
        if (model.Type == HouseModelType.Ground) return;

        foreach (var part in TapParts()) part.GetOrAdd<ColliderEvent>().EventEnum = ColliderEventEnum.Decorate;
        Part("Box")?.Tag = model.Tag == HousePointTag.Model ? BlockingTag : "";
    }

    public void SetStoredPlace(PiecePlace place) => Current = Origin = place;

    /// <summary>Gives way a little, as something that is picked up or set down.</summary>
    public void Bounce()
    {
        Animate.Float(Owner, () => 0, Squeeze, 1, BounceSeconds).Ease(Ease.OutQuad);

        void Squeeze(float part)
        {
            var depth = BounceDepth * (1 - part) * MathF.Sin(part * MathF.PI * 3);
            Owner.LocalScale = new Vector3(1 + depth, 1 - depth, 1 + depth) * current.Scale;
        }
    }

    /// <summary>Shows what matters while pieces are edited: the boxes that keep them apart, and none of what taps hit.</summary>
    public void SetEditing(bool isEditing)
    {
        Part("Box")?.SetActive(isEditing);
        Part("ClickCollision")?.SetActive(!isEditing);
        if (!isEditing) SetMark(null);
    }

    /// <summary>Lays a mark below the piece in place of its plate; null takes the mark away.</summary>
    public void SetMark(Sprite? mark)
    {
        Part("Ground")?.SetActive(mark is null);
        if (Part("Plane") is not { } plane) return;

        plane.SetActive(mark is not null);
        plane.Get<SpriteRenderer>()?.Sprite = mark;
    }

    /// <summary>Whether the piece touches another one that may not be touched.</summary>
    public bool IsBlocked(string blockingTag) => Touched().Any(other => other.Tag == blockingTag);

    /// <summary>Whether the piece touches another one that the player has placed; all stand on the floor.</summary>
    public bool TouchesPiece() => Touched().Any(
        other => other.GetAbove<DecorateObjItem>(withInactive: true) is { } piece && piece.Model.Type != HouseModelType.Ground);

    private IEnumerable<SceneObject> Touched() => Part("Box")?.Get<BoxCollider>() is { } box
        ? App.Current.Get<Physics>().Touching(box).Select(other => other.Owner).Where(other => !other.IsBelow(Owner))
        : [];

    [ReturnsLive]
    private SceneObject? Part(string name) => Owner.FindChild(name);

    /// <summary>A model of the house has a box for taps; a decoration is hit itself.</summary>
    private IEnumerable<SceneObject> TapParts()
    {
        if (Part("ClickCollision") is { } box) return [box];
        var models = Owner.Children.Where(child => child.Get<MeshRenderer>() is not null && child.Name != "Ground").ToList();
        models.ForEach(model => model.GetOrAdd<BoxCollider>().IsTrigger = true);
        return models;
    }
}
