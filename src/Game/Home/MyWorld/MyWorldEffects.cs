/*
 * Sets the seasonal objects once at the start from two flags, then answers taps during the
 * anniversary with a short effect at the pointer. Effects are recycled: a tap takes one from the
 * pool or copies the template, and a timer switches it off and hands it back.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The seasonal effects of my world, which its template switches on: fireworks and sparks at taps, or snow.</summary>
public sealed class MyWorldEffects : Component
{
    private const float TapEffectScale = 200;

    public bool IsAnniversary;
    public bool IsChristmas;
    public float FxLifeTime = 1.5f;
    public UiRect FxContainer = null!;
    public SceneObject AnniversaryBtn = null!;
    public SceneObject AnniversaryFireworksFx = null!;
    public SceneObject AnniversaryClickFx = null!;
    public SceneObject ChristmasSnowFx = null!;

    private readonly Queue<SceneObject> anniversaryPool = new();

    public void OnYearsBtnCallBack()
    {
        // These options live on the shared video manager, so they are set before the film starts
        // and don't depend on what another film left there.
        var films = CGVideoManager.Instance;
        (films.SkipBtnEnable, films.PlayMusicBgEnable, films.PlayOrientation) = (true, false, PlayOrientationType.landscape);
        films.PlayCGVideo(CGVideoType.Anniversary, uiGroup: UIGroup.THIRD);
    }

    protected override void OnStart()
    {
        AnniversaryBtn.SetActive(IsAnniversary);
        AnniversaryFireworksFx.SetActive(IsAnniversary);
        ChristmasSnowFx.SetActive(IsChristmas);
    }

    protected override void OnFrame()
    {
        if (!IsAnniversary || !InputState.Current.IsDown()) return;
        // The pattern needs exactly these two states in this order. One more open panel, or the
        // entrances not being there yet, means no effect.
        if (UIManager.Instance.OpenStates is not [GameState.MyWorld, GameState.FunctionEnterPanel]) return;
        if (FxContainer.TryScreenToLocal(InputState.Current.Pointer, out var point)) PlayTapEffect(point);
    }

    private void PlayTapEffect(Vector2 point)
    {
        // Three taps within 1.5 seconds need three copies; a tap after that reuses the one that
        // finished first.
        var effect = anniversaryPool.TryDequeue(out var pooled) ? pooled : AnniversaryClickFx.Copy(FxContainer.Owner);
        (effect.LocalPosition, effect.LocalScale) = (new Vector3(point, 0), new Vector3(TapEffectScale));
        effect.SetActive(true);
        Animate.Call(FxLifeTime, () =>
        {
            // An effect joins the pool only after it is off, so a dequeued one never still belongs
            // to an earlier tap.
            effect.SetActive(false);
            anniversaryPool.Enqueue(effect);
        }, this);
    }
}
