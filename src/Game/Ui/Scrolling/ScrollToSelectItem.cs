using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Moves a list so that one of its items comes to a place in sight: its middle, or a marker.</summary>
public sealed class ScrollToSelectItem : Component
{
    // Just inside, so that the list has nothing to spring back from.
    private const float Inside = 0.000001f;
    private Motion? tween;

    /// <summary>Its middle is where the centring forms bring the item.</summary>
    public UiRect? ViewPointTransform;

    /// <summary>Its middle is where the other forms bring the item.</summary>
    public UiRect? NeedMovePos;

    public SceneObject ContentTransform = null!;
    public ScrollView ScrollRect = null!;

    /// <summary>Keeps the list within its ends from left to right.</summary>
    public bool CheckX = true;

    /// <summary>Keeps the list within its ends from top to bottom.</summary>
    public bool CheckY = true;

    /// <summary>Seconds of a move.</summary>
    public float WaitTime = 0.5f;

    public Signal MoveEnded { get; } = new();

    public bool OnMoving { get; private set; }

    public void CenterToSelectedCenter(SceneObject selected)
    {
        if (ViewPointTransform != null) tween = Begin(TargetOf(selected, ViewPointTransform.WorldCentre), WaitTime, Ease.OutQuad);
    }

    public void CenterToSelectedCenterNoTween(SceneObject selected)
    {
        if (ViewPointTransform != null) ContentTransform.Position = TargetOf(selected, ViewPointTransform.WorldCentre);
    }

    public void CenterToSelectedSpecified(SceneObject selected) => CenterToSelectedSpecified(selected, WaitTime);

    public void CenterToSelectedSpecified(SceneObject selected, float time)
    {
        if (NeedMovePos != null) tween = Begin(TargetOf(selected, NeedMovePos.WorldCentre), time, Ease.OutQuint);
    }

    /// <summary>Brings the item to a place that the caller knows. No later move ends this one, only the player's finger does.</summary>
    public void CenterToSelectedSpecified(SceneObject selected, float time, Vector3 position, Vector3 needMovePosCenter) =>
        Begin(TargetOf(selected, position + needMovePosCenter), time, Ease.OutQuint);

    public bool IsPositionSameToNeedMovePosUp(Vector3 currentPosition)
    {
        var marker = NeedMovePos!.Owner.Position;
        return IsSame(currentPosition.X, marker.X) && IsSame(currentPosition.Y, marker.Y) && IsSame(currentPosition.Z, marker.Z);
    }

    /// <summary>Brings a list back that is pulled past an end.</summary>
    public void SetObjectPositionToCorrect()
    {
        if (IsPastAnEnd(ScrollRect.Position)) ScrollRect.Position = Clamp(ScrollRect.Position, Inside);
    }

    public void OnMoveFinish()
    {
        ScrollRect.Stop();
        OnMoving = false;
        ScrollRect.HasInertia = true;
        MoveEnded.Raise();
    }

    protected override void OnStart() => ScrollRect.Changed.Add(StopAtAnEnd);

    protected override void OnDestroyed() => ScrollRect.Changed.Remove(StopAtAnEnd);

    private static bool IsPastAnEnd(Vector2 position) => position != Vector2.Clamp(position, Vector2.Zero, Vector2.One);

    private static bool IsSame(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Where the content has to be for the item to lie there, or as near as the list's ends allow.</summary>
    private Vector3 TargetOf(SceneObject selected, Vector3 place)
    {
        ScrollRect.Content!.RebuildLayout();
        var start = ContentTransform.Position;
        var way = place - selected.Rect!.WorldCentre;
        ContentTransform.Position = start + way with { Z = 0 };
        ScrollRect.Position = Clamp(ScrollRect.Position);
        var target = ContentTransform.Position;
        ContentTransform.Position = start;
        return target;
    }

    private Vector2 Clamp(Vector2 position, float inside = 0)
    {
        var kept = Vector2.Clamp(position, new Vector2(inside), new Vector2(1 - inside));
        return new Vector2(CheckX ? kept.X : position.X, CheckY ? kept.Y : position.Y);
    }

    private Motion Begin(Vector3 target, float seconds, Ease ease)
    {
        ScrollRect.Stop();
        ScrollRect.HasInertia = false;
        SetObjectPositionToCorrect();
        tween?.Kill();
        OnMoving = true;
        var move = Animate.Position(ContentTransform, target, seconds).Ease(ease).OnDone(OnMoveFinish);
        return move.OnStep(() => GiveWay(move));
    }

    /// <summary>A drag by the player cancels the move.</summary>
    private void GiveWay(Motion move)
    {
        if (!ScrollRect.IsDragging) return;
        move.Kill();
        OnMoveFinish();
    }

    /// <summary>The list may lose items while it moves.</summary>
    private void StopAtAnEnd(Vector2 position)
    {
        if (!OnMoving || tween is not { IsDone: false } || !IsPastAnEnd(position)) return;
        tween.Kill();
        ScrollRect.Position = Clamp(position);
        OnMoveFinish();
    }
}
