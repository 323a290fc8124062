/*
 * Switches a plant between sprout and flower, and lets a new flower pop up from a fifth of its
 * size.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Garden;

/// <summary>A plant in the planter, green or in bloom.</summary>
public sealed class GardenPlant : Component
{
    private const float BloomTime = 0.5f;

    public Image Flower = null!;
    public SceneObject Sprout = null!;

    public void Show(bool isBlooming)
    {
        // GardenScene calls this twice a second; without the early return the animation would
        // start again each time.
        if (Flower.Owner.ActiveSelf == isBlooming) return;

        Flower.Owner.SetActive(isBlooming);
        Sprout.SetActive(!isBlooming);
        if (!isBlooming) return;

        Flower.Owner.LocalScale = new Vector3(0.2f);
        Animate.Scale(Flower.Owner, 1, BloomTime).Ease(Ease.OutBack);
    }
}
