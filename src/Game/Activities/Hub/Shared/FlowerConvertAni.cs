using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Turns the <see cref="RewardPicture"/> beside it into that of what the reward was exchanged for.</summary>
public sealed class FlowerConvertAni : Component
{
    private const float Delay = 0.9f;
    private const float FlipTime = 0.18f;

    private RewardPicture Picture => Get<RewardPicture>()!;

    /// <summary>Shows goods that turn into others; an unknown kind changes nothing.</summary>
    public void Init(GoodsType old, GoodsType converted)
    {
        if (old <= 0 || converted <= 0) return;

        Picture.ShowGoods(old);
        TurnInto(converted);
    }

    /// <summary>Flips the picture over after a moment.</summary>
    /// <param name="onTurned">Runs when the new picture appears.</param>
    public void TurnInto(GoodsType goods, Action? onTurned = null)
    {
        Animate.Call(Delay, () => Animate.Scale(Owner, new Vector3(0, 1, 1), FlipTime), this);
        Animate.Call(Delay + FlipTime, () =>
        {
            Picture.ShowGoods(goods);
            Animate.Scale(Owner, 1, FlipTime * 2).Ease(Ease.OutBack);
            HomeUi.PlaySound("sparkle");
            onTurned?.Invoke();
        }, this);
    }
}
