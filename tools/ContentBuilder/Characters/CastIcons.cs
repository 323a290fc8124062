/*
 * Paints head icons from the character recipes and saves them as PNG files below the content
 * folder itself, among the sources. Run takes the figures in parallel and makes one model and one
 * Portraits for each form. PaintPiece sets the head on a jigsaw piece; PaintHead sets it in a
 * coloured disc, for the figures listed in Heads.
 */
using System.Numerics;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>
/// Shoots the characters' heads for the installed sheets, as icons of their pieces and as head pictures: cast-icons content.
/// </summary>
internal static class CastIcons
{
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
                // A lone form has no ending and is blue; of two, the first is _First in purple and
                // the second _Second in gold.
                var (ending, color) = figure.Forms.Length == 1 ? ("", Blue) : ($"_{form}", index == 0 ? Purple : Gold);
                PictureFile.Save($"{sheets}/Icon/Icon/icon_C_{figure.Name}_Piece{ending}.png", PieceIcon.Size,
                    canvas => PaintPiece(canvas, portraits, color));
                // Forms take consecutive numbers: with 20 as the first, the second form is saved
                // as Icon21.
                if (Heads.TryGetValue(figure.Name, out var first))
                    PictureFile.Save($"{sheets}/PlayerInfo/PlayerIcon/PlayerIcon/Icon{first + index}.png", 120,
                        canvas => PaintHead(canvas, portraits, color));
            }
        });
        return 0;
    }

    private static void PaintPiece(SKCanvas canvas, Portraits portraits, SKColor color)
    {
        PieceIcon.PaintGround(canvas, color);
        // The head's box of 82 by 90 then ends at 93 and 94, inside the piece's 112 units.
        canvas.Translate(11, 4);
        portraits.Head("", new Vector2(82, 90)).Paint(canvas);
    }

    private static void PaintHead(SKCanvas canvas, Portraits portraits, SKColor color)
    {
        // A corner radius of half the side makes the square a circle; clipping before the fill
        // keeps the corners transparent.
        canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(120, 120), 60), antialias: true);
        canvas.DrawColor(color);
        canvas.Translate(4, -2);
        portraits.Head("", new Vector2(112)).Paint(canvas);
    }
}
