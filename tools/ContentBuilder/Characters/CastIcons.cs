using System.Numerics;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>
/// Shoots the characters' heads for the installed sheets, as icons of their pieces and as head pictures: cast-icons content.
/// </summary>
internal static class CastIcons
{
    private const int Fineness = 2;
    private const string PieceOutline =
        "M12 24 H40 C30 2 70 2 60 24 H88 V48 C110 38 110 80 88 70 V102 H60 C66 86 34 86 40 102 H12 V72 C26 78 26 42 12 48 Z";

    private static readonly SKColor Line = new(0x64, 0x3A, 0x18);
    private static readonly SKColor Blue = new(0x8F, 0xD0, 0xEE);
    private static readonly SKColor Purple = new(0xC3, 0xA2, 0xEE);
    private static readonly SKColor Gold = new(0xFF, 0xD9, 0x78);

    /// <summary>The first head picture of the characters that have some, one a form.</summary>
    private static readonly Dictionary<string, int> Heads = new() { ["PETRA"] = 20 };

    public static int Run(string contentFolder)
    {
        var sheets = Path.Combine(contentFolder, "pictures/TextureUI");
        Parallel.ForEach(Figure.All(Path.GetFullPath(contentFolder)), figure =>
        {
            foreach (var (index, form) in figure.Forms.Index())
            {
                var portraits = new Portraits(figure.Make(form));
                var (ending, color) = figure.Forms.Length == 1 ? ("", Blue) : ($"_{form}", index == 0 ? Purple : Gold);
                Save($"{sheets}/Icon/Icon/icon_C_{figure.Name}_Piece{ending}", 112, canvas => PaintPiece(canvas, portraits, color));
                if (Heads.TryGetValue(figure.Name, out var first))
                    Save($"{sheets}/PlayerInfo/PlayerIcon/PlayerIcon/Icon{first + index}", 120,
                        canvas => PaintHead(canvas, portraits, color));
            }
        });
        return 0;
    }

    private static void PaintPiece(SKCanvas canvas, Portraits portraits, SKColor color)
    {
        using var outline = SKPath.ParseSvgPathData(PieceOutline);
        using var line =
            new SKPaint { IsAntialias = true, Color = Line, IsStroke = true, StrokeWidth = 7, StrokeJoin = SKStrokeJoin.Round };
        using var face = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(outline, line);
        canvas.DrawPath(outline, face);
        canvas.Translate(11, 4);
        portraits.Head("", new Vector2(82, 90)).Paint(canvas);
    }

    private static void PaintHead(SKCanvas canvas, Portraits portraits, SKColor color)
    {
        canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(120, 120), 60), antialias: true);
        canvas.DrawColor(color);
        canvas.Translate(4, -2);
        portraits.Head("", new Vector2(112)).Paint(canvas);
    }

    private static void Save(string name, int size, Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size * Fineness, size * Fineness));
        surface.Canvas.Scale(Fineness);
        paint(surface.Canvas);
        using var output = File.Create($"{name}.png@{Fineness}x.png");
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }
}
