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
    public UiRect? viewPointTransform;

    /// <summary>Its middle is where the other forms bring the item.</summary>
    public UiRect? needMovePos;

    public SceneObject contentTransform = null!;
    public ScrollView scrollRect = null!;

    /// <summary>Keeps the list within its ends from left to right.</summary>
    public bool CheckX = true;

    /// <summary>Keeps the list within its ends from top to bottom.</summary>
    public bool CheckY = true;

    /// <summary>Seconds of a move.</summary>
    public float waiteTime = 0.5f;

    public Signal OnScrollViewMoveFinish { get; } = new();

    public bool OnMoving { get; private set; }

    public void GenterToSelectedCenter(SceneObject selected)
    {
        if (viewPointTransform != null) tween = Begin(TargetOf(selected, viewPointTransform.WorldCentre), waiteTime, Ease.OutQuad);
    }

    public void GenterToSelectedCenterNoTween(SceneObject selected)
    {
        if (viewPointTransform != null) contentTransform.Position = TargetOf(selected, viewPointTransform.WorldCentre);
    }

    public void GenterToSelectedSpecified(SceneObject selected) => GenterToSelectedSpecified(selected, waiteTime);

    public void GenterToSelectedSpecified(SceneObject selected, float time)
    {
        if (needMovePos != null) tween = Begin(TargetOf(selected, needMovePos.WorldCentre), time, Ease.OutQuint);
    }

    /// <summary>Brings the item to a place that the caller knows. No later move ends this one, only the player's finger does.</summary>
    public void GenterToSelectedSpecified(SceneObject selected, float time, Vector3 postion, Vector3 needMovePosCenter) =>
        Begin(TargetOf(selected, postion + needMovePosCenter), time, Ease.OutQuint);

    public bool IsPostionSameToNeedMovePosUp(Vector3 currentPostion)
    {
        var marker = needMovePos!.Owner.Position;
        return IsSame(currentPostion.X, marker.X) && IsSame(currentPostion.Y, marker.Y) && IsSame(currentPostion.Z, marker.Z);
    }

    /// <summary>Brings a list back that is pulled past an end.</summary>
    public void SetObjectPostionToCorrect()
    {
        if (IsPastAnEnd(scrollRect.Position)) scrollRect.Position = Clamp(scrollRect.Position, Inside);
    }

    public void OnMoveFinis()
    {
        scrollRect.Stop();
        OnMoving = false;
        scrollRect.HasInertia = true;
        OnScrollViewMoveFinish.Raise();
    }

    protected override void OnStart() => scrollRect.Changed.Add(StopAtAnEnd);

    protected override void OnDestroyed() => scrollRect.Changed.Remove(StopAtAnEnd);

    private static bool IsPastAnEnd(Vector2 position) => position != Vector2.Clamp(position, Vector2.Zero, Vector2.One);

    private static bool IsSame(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Where the content has to be for the item to lie there, or as near as the list's ends allow.</summary>
    private Vector3 TargetOf(SceneObject selected, Vector3 place)
    {
        scrollRect.Content!.RebuildLayout();
        var start = contentTransform.Position;
        var way = place - selected.Rect!.WorldCentre;
        contentTransform.Position = start + way with { Z = 0 };
        scrollRect.Position = Clamp(scrollRect.Position);
        var target = contentTransform.Position;
        contentTransform.Position = start;
        return target;
    }

    private Vector2 Clamp(Vector2 position, float inside = 0)
    {
        var kept = Vector2.Clamp(position, new Vector2(inside), new Vector2(1 - inside));
        return new Vector2(CheckX ? kept.X : position.X, CheckY ? kept.Y : position.Y);
    }

    private Motion Begin(Vector3 target, float seconds, Ease ease)
    {
        scrollRect.Stop();
        scrollRect.HasInertia = false;
        SetObjectPostionToCorrect();
        tween?.Kill();
        OnMoving = true;
        var move = Animate.Position(contentTransform, target, seconds).Ease(ease).OnDone(OnMoveFinis);
        return move.OnStep(() => GiveWay(move));
    }

    /// <summary>A drag by the player cancels the move.</summary>
    private void GiveWay(Motion move)
    {
        if (!scrollRect.IsDragging) return;
        move.Kill();
        OnMoveFinis();
    }

    /// <summary>The list may lose items while it moves.</summary>
    private void StopAtAnEnd(Vector2 position)
    {
        if (!OnMoving || tween is not { IsPlaying: true } || !IsPastAnEnd(position)) return;
        tween.Kill();
        scrollRect.Position = Clamp(position);
        OnMoveFinis();
    }
}
