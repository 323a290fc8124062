using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The toy engine that carries the player's head over the adventure board. It looks where it drives.</summary>
public sealed class AdventureEngine : Component
{
    private const float LeastStep = 0.5f;

    public SceneObject Body = null!;
    public Image PlayerHeadImg = null!;

    private float headX;
    private float lastX;

    protected override void OnCreated()
    {
        headX = PlayerHeadImg.Owner.LocalPosition.X;
        var icon = PlayerDataManager.Instance.GetPlayerIcon().ToString();
        if (PlayerHeadManager.Instance.GetPlayerAvatarSprite(icon) is { } head) PlayerHeadImg.Sprite = head;
    }

    /// <summary>Puts it on a stop, ready to leave for the next one.</summary>
    public void Stand(Vector3 place, Vector3 next)
    {
        Owner.LocalPosition = place;
        LookTo(next.X - place.X);
    }

    protected override void OnFrame()
    {
        var way = Owner.LocalPosition.X - lastX;
        if (MathF.Abs(way) > LeastStep) LookTo(way);
    }

    private void LookTo(float way)
    {
        lastX = Owner.LocalPosition.X;
        var side = way < 0 ? -1 : 1;
        Body.LocalScale = Body.LocalScale with { X = side };
        PlayerHeadImg.Owner.LocalPosition = PlayerHeadImg.Owner.LocalPosition with { X = side * headX };
    }
}
