using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Bursts its children out of the centre one after another, holds them and gathers them again. Begins
/// whenever the object is switched on.
/// </summary>
public sealed class IconBurst : Component
{
    // The golden angle, with which any number of icons fills a disc evenly.
    private const float GoldenAngle = 2.39996f;

    /// <summary>How far out they jump.</summary>
    public float Radius = 130;

    /// <summary>Seconds until one is in its place.</summary>
    public float OutTime = 0.38f;

    /// <summary>When the first one starts on its way back.</summary>
    public float BackAt = 0.62f;

    /// <summary>Seconds of the way back.</summary>
    public float BackTime = 0.55f;

    /// <summary>Seconds from one icon to the next.</summary>
    public float Gap = 0.02f;

    /// <summary>Their size when they have gathered.</summary>
    public float LastScale = 0.6f;

    /// <summary>Heard as they jump.</summary>
    public string Sound = "sparkle";

    private float time;

    protected override void OnEnabled()
    {
        GameManager.Instance?.SoundManager.OrNone()?.PlaySound(Sound);
        time = 0;
        Show();
    }

    protected override void OnFrame()
    {
        time += App.Current.Clock.FrameTime;
        Show();
    }

    private void Show()
    {
        var icons = Owner.Children;
        var count = 0;
        for (var i = 0; i < icons.Count; i++) count += icons[i].ActiveSelf ? 1 : 0;
        for (var i = 0; i < icons.Count; i++) Show(icons[i], i, MathF.Sqrt(i / (float)Math.Max(count, 1)));
    }

    private void Show(SceneObject icon, int number, float part)
    {
        var start = time - number * Gap;
        var (sine, cosine) = MathF.SinCos(number * GoldenAngle);
        var way = Easing.EasingFloat(Math.Clamp(start, 0, OutTime), 0, 1, OutTime, EaseType.OutBackCubic);
        var back = Easing.EasingFloat(Math.Clamp(start - BackAt, 0, BackTime), 0, 1, BackTime, EaseType.InQuadratic);
        icon.Rect!.AnchoredPosition = new Vector2(cosine, sine) * (Radius * part * way * (1 - back));
        icon.LocalScale = new Vector3(way * (1 + (LastScale - 1) * back));
    }
}
