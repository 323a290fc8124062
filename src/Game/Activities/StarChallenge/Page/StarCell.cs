using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>A star of a floor: a shutter before a part of the floor's picture. It rises when the star is lit.</summary>
public sealed class StarCell : Component
{
    private const float GlowSeconds = 0.35f;
    private const float RiseSeconds = 0.7f;

    public Sprite Blue = null!;
    public Sprite Violet = null!;
    public Sprite Gold = null!;
    public Image Shutter = null!;
    public SceneObject DarkStar = null!;
    public SceneObject GoldStar = null!;

    /// <param name="index">Its place on the floor, which has as many columns as rows.</param>
    public void Show(ChallengeStarLevelState state, int index, int columns)
    {
        var isOpen = state == ChallengeStarLevelState.Challenging;
        Animate.Kill(Shutter.Owner);
        Shutter.Owner.LocalPosition = default;
        Shutter.Owner.SetActive(state != ChallengeStarLevelState.Finish);
        Shutter.Sprite = isOpen ? Gold : (index / columns + index % columns) % 2 == 0 ? Blue : Violet;
        DarkStar.SetActive(!isOpen);
        GoldStar.SetActive(isOpen);
    }

    public void Open(Action onDone)
    {
        HomeUi.PlaySound("star");
        Animate.Scale(GoldStar, 1.5f, GlowSeconds).Ease(Ease.OutBack).OnDone(() =>
        {
            HomeUi.PlaySound("shutter");
            Animate.LocalY(Shutter.Owner, Owner.Rect!.Height * 1.1f, RiseSeconds).Ease(Ease.InOutSine).OnDone(() =>
            {
                GoldStar.LocalScale = new(1);
                Shutter.Owner.SetActive(false);
                onDone();
            });
        });
    }
}
