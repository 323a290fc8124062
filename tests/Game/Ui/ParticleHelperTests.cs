/*
 * Tests three helpers that steer particle effects: by the speed of a drag, by the shape of the
 * screen and by how often their owner was shown. Each test builds its own small tree of scene
 * objects on a stage and advances the app by hand.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Engine.Tests.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class ParticleHelperTests
{
    [Fact]
    public void AFingerThatDragsMakesAnEffectStronger()
    {
        using var stage = new Stage();
        var effect = new SceneObject("Sparks").Add<ParticleEffect>();
        effect.Rate = 5;
        effect.Owner.Add<DragChangeParticle>().DisplaySpeed = 0.1f;
        stage.Hand.Press(new Vector2(100, 100));
        stage.Hand.MoveBy(new Vector2(40, 0), 0.1f);
        stage.Hand.MoveBy(new Vector2(5, 0));
        // The expected rates are three and six times the starting 5, and letting go brings the 5
        // back.
        Assert.Equal(15, effect.Rate, 3);
        stage.Hand.MoveBy(new Vector2(50, 0));
        Assert.Equal(30, effect.Rate);
        stage.Hand.Release();
        Assert.Equal(5, effect.Rate);
    }

    [Fact]
    public void EffectsGrowWithTheWidthOfTheScreen()
    {
        using var stage = new Stage(1536, 2048);
        var panel = new SceneObject("Panel");
        var outer = new SceneObject("Glow", panel) { LocalScale = new Vector3(3) };
        var inner = new SceneObject("Sparks", outer);
        foreach (var item in new[] { panel, outer, inner }) item.Add<ParticleEffect>();
        panel.Add<UIParticleScale>();
        stage.App.Frames();
        // 1536/2048 is 4/3 of 720/1280, and 3 * 4/3 = 4. The inner effect keeps its 1, as it
        // already inherits the scale of its parent and would otherwise grow twice.
        Assert.Equal((1, 4, 1), (panel.LocalScale.X, MathF.Round(outer.LocalScale.X, 3), inner.LocalScale.X));
    }

    [Fact]
    public void AnEffectPlaysOnlyTheFirstTimes()
    {
        using var stage = new Stage();
        var gift = new SceneObject("Gift");
        var effect = new SceneObject("Sparks", gift).Add<ParticleEffect>();
        gift.SetActive(false);
        var counter = gift.Add<ParticlePlayCountController>();
        (counter.PlayTotalCount, counter.ParticleSystem) = (2, effect);
        // Select is lazy, so the four rounds of showing and hiding run while the assertion below
        // reads the sequence.
        var played = Enumerable.Range(0, 4).Select(_ =>
        {
            gift.SetActive(true);
            stage.App.Frames();
            var isPlaying = effect.IsPlaying;
            gift.SetActive(false);
            return isPlaying;
        });
        Assert.Equal([true, true, false, false], played);
    }
}
