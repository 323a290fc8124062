using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Chooses how many canvas units fit on the screen. Screens are drawn for the reference size; a canvas without a scaler is
/// never smaller than an upright phone's.
/// </summary>
public sealed class CanvasScaler : Component
{
    public static readonly Vector2 UprightPhone = new(720, 1280);

    public Vector2 Reference
    {
        get;
        set => Change(ref field, value);
    } = UprightPhone;

    /// <summary>Shows at least the whole reference size, and more along one side; the blend has no say then.</summary>
    public bool Expands
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>0 keeps the reference width, 1 the reference height; between them, a blend. The reference height always fits.</summary>
    public float Match
    {
        get;
        set => Change(ref field, value);
    }

    internal static float FactorOf(CanvasScaler? scaler, Vector2 pixels)
    {
        if (pixels.X <= 0 || pixels.Y <= 0) return 1;
        if (scaler is not { Enabled: true }) return Smaller(pixels / UprightPhone);
        var fit = pixels / Vector2.Max(scaler.Reference, Vector2.One);
        if (scaler.Expands) return Smaller(fit);
        return MathF.Min(MathF.Pow(fit.X, 1 - scaler.Match) * MathF.Pow(fit.Y, scaler.Match), fit.Y);
    }

    protected internal override void OnEnabled() => FitCanvas();

    protected internal override void OnDisabled() => FitCanvas();

    private static float Smaller(Vector2 fit) => MathF.Min(fit.X, fit.Y);

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) FitCanvas();
    }

    private void FitCanvas() => Owner.Get<Canvas>()?.Fit();
}
