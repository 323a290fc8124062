using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Takes the flat pictures of a level: one of each piece for the tray, and one of the whole for cards and titles.</summary>
internal static class LevelPhotos
{
    // Photos have two pixels a canvas unit, for large windows.
    private const int Fineness = 2;
    private const float TitleSize = 420;
    private const float TitlePitch = 18;

    /// <summary>The canvas units of a tray that is as high as the camera's view.</summary>
    private const float TrayHeight = 640;

    /// <summary>Each piece from a side that it can be put in from, in the order of the tray.</summary>
    public static IEnumerable<Drawing> TakePieces(Level level)
    {
        var drawings = level.Stages.AsParallel().SelectMany(stage => stage.Pieces.Select(piece => TakePiece(stage, piece))).ToDictionary(drawing => drawing.Name);
        return level.Tray.Select(id => drawings[id]);
    }

    public static Drawing TakeTitle(Level level, Solid finished)
    {
        var (name, view) = (level.Name.ToLowerInvariant(), View.From(TitlePitch, level.TitleYaw, 1));
        var seen = finished.Corners.Select(corner => view.Project(corner.Position)).ToList();
        var width = MathF.Max(seen.Max(place => place.X) - seen.Min(place => place.X), seen.Max(place => place.Y) - seen.Min(place => place.Y));
        var photo = new Camera(finished, view with { PixelsPerUnit = TitleSize * Fineness / width }, Surfaces.Find).Take(hasShadow: true);
        return ToDrawing(name, photo);
    }

    private static Drawing TakePiece(Stage stage, Piece piece)
    {
        var side = Sides.All.First(side => piece.From.HasFlag(side));
        var view = View.From(stage.CameraAngles.X, stage.CameraAngles.Y + Sides.YawOf(side), TrayHeight / stage.CameraSize * Fineness);
        return ToDrawing(piece.Id, new Camera(piece.Solid, view, Surfaces.Find).Take());
    }

    private static Drawing ToDrawing(string name, Photo photo)
    {
        var image = photo.ToImage();
        var size = new Vector2(photo.Width, photo.Height) / Fineness;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return new Drawing(name, size, Vector4.Zero, new Vector2(0.5f), false, canvas => canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), sampling));
    }
}
