using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Takes the flat pictures of a level: one of each piece for the tray, and one of the whole for cards and titles.</summary>
internal static class LevelPhotos
{
    private const float TitleSize = 420;
    private const float TitlePitch = 18;

    /// <summary>The canvas units of a tray that is as high as the camera's view, in the pixels of photos.</summary>
    private const float TrayHeight = 640 * ShotReader.Fineness;

    /// <summary>Each piece from a side that it can be put in from, in the order of the tray.</summary>
    public static IEnumerable<Drawing> TakePieces(Level level)
    {
        var photos = TakePhotos(level);
        TrayTwins.Check(photos);
        return level.Tray.Select(id => photos.Find(taken => taken.Piece.Id == id))
            .Select(taken => ShotReader.ToDrawing(level.PictureNameOf(taken.Piece), taken.Photo));
    }

    public static List<(Piece Piece, Photo Photo)> TakePhotos(Level level) =>
        [.. level.Stages.SelectMany(stage => stage.Pieces.Select(piece => (piece, TakePiece(stage, piece))))];

    public static Drawing TakeTitle(Level level, Solid finished) =>
        ShotReader.Take(level.Name.ToLowerInvariant(), finished, View.From(TitlePitch, level.TitleYaw, 1), TitleSize, hasShadow: true);

    private static Photo TakePiece(Stage stage, Piece piece)
    {
        var side = Sides.ForPicture(piece, stage.CameraAngles.X);
        var view = View.From(stage.CameraAngles.X, stage.CameraAngles.Y + Sides.YawOf(side), TrayHeight / stage.CameraSize);
        var solid = ThinPicture.Thicken(piece.Solid, OutlineOf(piece.Solid, view), view.PixelsPerUnit);

        // The tray shows large pieces smaller than they are, and needs no finer picture.
        var scale = MathF.Min(TrayTwins.ScaleInTray(OutlineOf(solid, view)), 1);
        var photo = new Camera(solid, view with { PixelsPerUnit = view.PixelsPerUnit * scale }, Surfaces.Find).Take();
        return ScatteredPicture.Gather(photo, scale);
    }

    private static Photo OutlineOf(Solid solid, View view) => ScatteredPicture.Gather(Camera.TakeOutline(solid, view));
}
