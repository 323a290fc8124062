/*
 * Covers a change of floor with two banks of clouds that slide together, wait, and slide apart.
 * Play runs the whole sequence through nested callbacks, and the object switches itself off at the
 * end.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Clouds close over a floor that is done, and open over the next one.</summary>
public sealed class FloorChange : Component
{
    private const float CloseSeconds = 0.6f, RestSeconds = 0.9f;
    private const float Aside = 760;

    public SceneObject LeftClouds = null!;
    public SceneObject RightClouds = null!;
    public SceneObject Sign = null!;
    public Text FloorText = null!;

    /// <param name="changeFloor">Runs while nothing can be seen.</param>
    public void Play(int floor, Action changeFloor)
    {
        Owner.SetActive(true);
        Sign.SetActive(false);
        FloorText.Text = Texts.Get(TextId.AdventureFloor, floor);
        // Distance 0 brings both banks to the middle. The floor changes only in the callback, once
        // they have met.
        Draw(0, () =>
        {
            changeFloor();
            Sign.SetActive(true);
            HomeUi.PlaySound("levelup");
            Animate.Call(RestSeconds, () => Draw(Aside, () => Owner.SetActive(false)), this);
        });
        HomeUi.PlaySound("whoosh");
    }

    private void Draw(float distance, Action onDone)
    {
        // Both tweens last equally long, so the callback on the right bank alone marks the end for
        // both.
        Animate.LocalX(LeftClouds, -distance, CloseSeconds).Ease(Ease.InOutSine);
        Animate.LocalX(RightClouds, distance, CloseSeconds).Ease(Ease.InOutSine).OnDone(onDone);
    }
}
