/*
 * Turns a line of text into solid letters that stand upright. Text takes the glyph outlines from a
 * font, Flatten makes them into closed rows of points, and Holds tells which outline lies inside
 * which. Outlines at an even depth become boards, and those one level deeper become their holes.
 * Points stay in font units, with y downwards, until the scale is applied just before the board is
 * cut.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Words for signs, cut from a thin board.</summary>
internal static class Letters
{
    public const string UsualFont = "Fredoka-SemiBold.ttf";
    private const int CurveSteps = 4;

    public static string FontFile(string contentFolder, string name) => Path.Combine(contentFolder, "fonts", name);

    /// <summary>text, font (a file of content/fonts), size (height of a capital), d.</summary>
    public static Solid Text(Attributes values, Tools tools)
    {
        var (text, size, depth) = (values.Text("text", ""), values.Number("size", 0.1f), values.Number("d", 0.02f));
        var file = FontFile(tools.Content, values.Text("font", UsualFont));
        using var face = File.Exists(file) ? SKTypeface.FromFile(file) : throw values.Wrong("font", "is no file of content/fonts");
        using var font = new SKFont(face, 100);
        using var strokes = font.GetTextPath(text);
        // Removes overlaps between strokes. Since outlines no longer cross, testing one point of
        // each is enough to tell what lies inside what.
        using var path = strokes.Simplify();
        var lines = Flatten(path);
        // Counts the outlines around each one. In an O the outer line has 0 and the inner 1;
        // something solid inside that hole would have 2 and be a letter of its own.
        var depths = lines.ToDictionary(line => line, line => lines.Count(other => other != line && Holds(other, line[0])));
        // Makes capitals as high as size, with 70 standing in when the font gives no capital
        // height. A height of 70 and a size of 0.1 give about 0.0014.
        var scale = size / (font.Metrics.CapHeight > 0 ? font.Metrics.CapHeight : 70);
        var solid = new Solid();
        foreach (var line in lines.Where(line => depths[line] % 2 == 0))
        {
            var holes = lines.Where(other => depths[other] == depths[line] + 1 && Holds(line, other[0]));
            // Centres the whole text on x and turns y upwards; the baseline stays at 0.
            var letter = Triangulator.Bridge(line, holes).Select(point => new Vector2(point.X - path.Bounds.MidX, -point.Y) * scale);
            solid.Append(Boards.Stand(Loft.Block(Outline.Polygon([.. letter], 0), depth, 0), depth), Matrix4x4.Identity, Vector3.One);
        }

        return solid;
    }

    private static bool Holds(List<Vector2> line, Vector2 point)
    {
        var isInside = false;
        for (var i = 0; i < line.Count; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Count]);
            // Counts the sides crossed by a ray towards larger x; an odd number means inside. A
            // level side never passes the first test, so the division cannot be by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }

        return isInside;
    }

    /// <summary>
    /// Outlines are left open at the end: the last point joins the first by wrapping round, so a
    /// close verb adds nothing.
    /// </summary>
    private static List<List<Vector2>> Flatten(SKPath path)
    {
        var lines = new List<List<Vector2>>();
        using var walk = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (var verb = walk.Next(points); verb != SKPathVerb.Done; verb = walk.Next(points))
        {
            if (verb == SKPathVerb.Move) lines.Add([At(points[0])]);
            else if (verb == SKPathVerb.Line) lines[^1].Add(At(points[1]));
            else if (verb is SKPathVerb.Quad or SKPathVerb.Conic)
                AddCurve(lines[^1], At(points[0]), At(points[1]), At(points[1]), At(points[2]), 2f / 3);
            else if (verb == SKPathVerb.Cubic) AddCurve(lines[^1], At(points[0]), At(points[1]), At(points[2]), At(points[3]), 1);
        }

        foreach (var line in lines) RemoveRepeated(line);
        return lines.FindAll(line => line.Count > 2);

        static Vector2 At(SKPoint point) => new(point.X, point.Y);
    }

    /// <summary>A side without a length would face nowhere.</summary>
    private static void RemoveRepeated(List<Vector2> line)
    {
        // Runs backwards so that removing a point does not shift those still to be visited. The
        // last point is compared with the first, which drops a repeated closing point.
        for (var i = line.Count - 1; i >= 0 && line.Count > 1; i--)
        {
            if (Vector2.Distance(line[i], line[(i + 1) % line.Count]) < 0.01f) line.RemoveAt(i);
        }
    }

    /// <summary>
    /// Adds a cubic curve as four straight pieces, without its start. A curve with one control
    /// point passes it twice with a pull of 2/3, which gives the same quadratic curve; a pull of 1
    /// leaves cubic control points alone.
    /// </summary>
    private static void AddCurve(List<Vector2> line, Vector2 from, Vector2 first, Vector2 second, Vector2 to, float pull)
    {
        (first, second) = (Vector2.Lerp(from, first, pull), Vector2.Lerp(to, second, pull));
        for (var i = 1; i <= CurveSteps; i++)
        {
            var part = i / (float)CurveSteps;
            var rest = 1 - part;
            line.Add(rest * rest * rest * from + 3 * rest * rest * part * first + 3 * rest * part * part * second
                + part * part * part * to);
        }
    }
}
