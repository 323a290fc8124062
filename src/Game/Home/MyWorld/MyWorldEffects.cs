using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The seasonal effects of my world, which its template switches on: fireworks and sparks at taps, or snow.</summary>
public sealed class MyWorldEffects : Component
{
    private const float TapEffectScale = 200;

    public bool IsAnniversary;
    public bool IsChristmas;
    public float fxLifeTime = 1.5f;
    public UiRect fxContainer = null!;
    public SceneObject anniversaryBtn = null!;
    public SceneObject anniversary_yanhuaFx = null!;
    public SceneObject anniversary_clickFx = null!;
    public SceneObject christmas_xuehuaFx = null!;

    private readonly Queue<SceneObject> anniversaryPool = new();

    public void OnYearsBtnCallBack()
    {
        var films = CGVideoManager.Instance;
        (films.skipBtnEnable, films.playMusicBgEnable, films.playOrientation) = (true, false, PlayOrientationType.landscape);
        films.PlayCGVideo(CGVideoType.Anniversary, uiGroup: UIGroup.THIRD);
    }

    protected override void OnStart()
    {
        anniversaryBtn.SetActive(IsAnniversary);
        anniversary_yanhuaFx.SetActive(IsAnniversary);
        christmas_xuehuaFx.SetActive(IsChristmas);
    }

    protected override void OnFrame()
    {
        if (!IsAnniversary || !InputState.Current.IsDown()) return;
        if (UIManager.Instance.UIStateList is not [GameState.MyWorld, GameState.FunctionEnterPanel]) return;
        if (fxContainer.TryScreenToLocal(InputState.Current.Pointer, out var point)) PlayTapEffect(point);
    }

    private void PlayTapEffect(Vector2 point)
    {
        var effect = anniversaryPool.TryDequeue(out var pooled) ? pooled : anniversary_clickFx.Copy(fxContainer.Owner);
        (effect.LocalPosition, effect.LocalScale) = (new Vector3(point, 0), new Vector3(TapEffectScale));
        effect.SetActive(true);
        Animate.Call(fxLifeTime, () =>
        {
            effect.SetActive(false);
            anniversaryPool.Enqueue(effect);
        }, this);
    }
}
