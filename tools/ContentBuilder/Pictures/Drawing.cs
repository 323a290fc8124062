using System.Numerics;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>A picture that can be painted at any scale.</summary>
/// <param name="Size">In canvas units.</param>
/// <param name="Border">Widths of the left, lower, right and upper edges that are never stretched.</param>
/// <param name="HasGray">Wants a grey twin.</param>
/// <param name="Paint">Paints it with its upper left corner at the origin.</param>
internal sealed record Drawing(string Name, Vector2 Size, Vector4 Border, Vector2 Pivot, bool HasGray, Action<SKCanvas> Paint)
{
    private static readonly float[] Lightness = [0.32f, 0.58f, 0.1f, 0, 0];

    /// <summary>Photos of models are stored lossily and at one scale only.</summary>
    public bool IsPhoto { get; init; }

    /// <summary>Where on its backdrop the middle of its lower edge stands, from the upper left corner.</summary>
    public Vector2? Foot { get; init; }

    // Some sprites are named like files, and keep that ending last.
    private string GrayName => IsPhoto && Name.EndsWith(".png", StringComparison.Ordinal) ? Name[..^4] + "_gray.png" : Name + "_gray";

    public Drawing Over(Drawing backdrop) => backdrop with
    {
        IsPhoto = true,
        HasGray = HasGray,
        Paint = canvas =>
        {
            using (new SKAutoCanvasRestore(canvas)) backdrop.Paint(canvas);
            canvas.Translate(Foot!.Value.X - Size.X / 2, Foot.Value.Y - Size.Y);
            Paint(canvas);
        },
    };

    /// <summary>The same picture without its colours, as things look that are locked or not yet there.</summary>
    public Drawing ToGray() => this with { Name = GrayName, HasGray = false, Paint = PaintGray };

    private void PaintGray(SKCanvas canvas)
    {
        using var filter = SKColorFilter.CreateColorMatrix([.. Lightness, .. Lightness, .. Lightness, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        Paint(canvas);
        canvas.Restore();
    }
}
