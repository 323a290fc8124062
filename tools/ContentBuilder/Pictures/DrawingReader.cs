/*
 * Turns one picture file into a Drawing: a size, a border, a pivot and a delegate that paints it
 * later, at whatever scale the canvas has. Read chooses by the file's ending and leaves .shot
 * files to ShotReader. An svg brings its layout along in attributes of its root element, while a
 * PNG gets fixed values and only its name tells how fine it is.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>Reads the pictures of the content folder: vectors (.svg), models (.shot), or pixels (.png) where there are neither.</summary>
internal sealed class DrawingReader(string contentFolder, SvgRenderer workshop)
{
    private const string Fine = "@2x";

    public static bool IsPicture(string file) => Path.GetExtension(file) is ".svg" or ".png" or ShotReader.Extension;

    /// <summary>The name of the sprite that a file becomes: "btn_yes.svg" gives btn_yes, "btn_yes.png.svg" gives btn_yes.png.</summary>
    public static string NameOf(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        return file.EndsWith(Fine + ".png", StringComparison.Ordinal) ? name[..^Fine.Length] : name;
    }

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public Drawing Read(string file) => Path.GetExtension(file) switch
    {
        ".svg" => ReadSvg(file),
        ShotReader.Extension => ShotReader.Read(contentFolder, file),
        _ => ReadPng(file),
    };

    private Drawing ReadSvg(string file)
    {
        try
        {
            var document = XDocument.Load(file);
            var root = document.Root!;
            var picture = workshop.Draw(document);
            var frame = picture.CullRect;
            // A length that is missing or no plain number, such as "100%", falls back to the
            // picture's own frame; "24px" counts as 24.
            var size = new Vector2(Length(root, "width") ?? frame.Width, Length(root, "height") ?? frame.Height);
            if (size.X <= 0 || size.Y <= 0) throw new InvalidDataException("the svg element needs a width and a height");
            // Done before the Drawing is handed out, while no other thread can paint this picture.
            PaintOnce(picture, size);
            return new Drawing(
                NameOf(file), size, ReadBorder(root), ReadPivot(root), root.Attribute("data-gray")?.Value == "true",
                canvas => Paint(canvas, picture, size));
        }
        catch (XmlException error)
        {
            // Callers of Read expect this type for a damaged file, so broken XML is reported as
            // such, with the parser's message.
            throw new InvalidDataException(error.Message, error);
        }
    }

    /// <summary>
    /// The first painting finds out which paths are convex, and later ones smooth the edges of these in another way. Several threads that
    /// paint at the same time would else give slightly different pictures in every build.
    /// </summary>
    private static void PaintOnce(SKPicture picture, Vector2 size)
    {
        // Rounded up, so that a size of 0.5 still gets a pixel to paint on.
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y)));
        Paint(surface.Canvas, picture, size);
    }

    private static void Paint(SKCanvas canvas, SKPicture picture, Vector2 size)
    {
        var frame = picture.CullRect;
        // The frame's corner moves to the origin first and is scaled after that, though the calls
        // stand the other way round. A frame from 10 to 34 with a size of 48 has the scale 2: 10
        // lands on 0 and 34 on 48. The canvas keeps this transform, so whoever paints on it
        // afterwards must restore it, as Drawing.Over does.
        canvas.Scale(size.X / frame.Width, size.Y / frame.Height);
        canvas.Translate(-frame.Left, -frame.Top);
        canvas.DrawPicture(picture);
    }

    private static Drawing ReadPng(string file)
    {
        using var data = SKData.Create(file);
        // The image is not disposed here, because the delegate below paints from it later.
        var image = (data is null ? null : SKImage.FromEncodedData(data)) ?? throw new InvalidDataException("it is no whole PNG picture");
        var fineness = file.EndsWith(Fine + ".png", StringComparison.Ordinal) ? 2 : 1;
        var size = new Vector2(image.Width, image.Height) / fineness;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return new Drawing(
            NameOf(file), size, Vector4.Zero, new Vector2(0.5f), false,
            canvas => canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), sampling));
    }

    /// <summary>
    /// Two numbers stand for the sides and the ends: "8 4" gives left 8, lower 4, right 8, upper 4.
    /// </summary>
    private static Vector4 ReadBorder(XElement root) => Numbers(root, "data-border") switch
    {
        null => Vector4.Zero,
        [var all] => new Vector4(all),
        [var sides, var ends] => new Vector4(sides, ends, sides, ends),
        [var left, var lower, var right, var upper] => new Vector4(left, lower, right, upper),
        _ => throw new InvalidDataException("data-border takes 1, 2 or 4 numbers: left, lower, right, upper"),
    };

    private static Vector2 ReadPivot(XElement root) => Numbers(root, "data-pivot") switch
    {
        null => new Vector2(0.5f),
        [var x, var y] => new Vector2(x, y),
        _ => throw new InvalidDataException("data-pivot takes 2 numbers, 0 to 1 from the lower left corner"),
    };

    /// <summary>
    /// Null means that the attribute is missing, and the callers then use their default. An empty
    /// attribute gives an empty array instead, which they refuse. The invariant culture reads "0.5"
    /// alike on every machine.
    /// </summary>
    private static float[]? Numbers(XElement root, string attribute)
    {
        if (root.Attribute(attribute)?.Value is not { } text) return null;
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (words.All(word => float.TryParse(word, CultureInfo.InvariantCulture, out _)))
        {
            return [.. words.Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
        }

        throw new InvalidDataException($"{attribute}=\"{text}\" should be numbers");
    }

    private static float? Length(XElement root, string attribute) =>
        float.TryParse(root.Attribute(attribute)?.Value.Replace("px", ""), CultureInfo.InvariantCulture, out var length) ? length : null;
}
