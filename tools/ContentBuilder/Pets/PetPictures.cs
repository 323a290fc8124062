/*
 * Renders each pet twice, whole and head alone, and scales these two photos into the pet's
 * pictures below pictures/TextureUI. Run handles the recipes in parallel, and ShootAll does all
 * the work for one of them. Both photos share one camera angle, and Paint fits them into whatever
 * area a picture leaves for them.
 */
using Brenvale.ContentBuilder.Characters;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Studio;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Pets;

/// <summary>Shoots the pets' pictures for the installed sheets: pet-pictures content.</summary>
internal static class PetPictures
{
    private const string Guide = "CangShu";
    private const float Pitch = 9;
    private const float Yaw = -16;
    private const float PixelsPerUnit = 2000;

    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static int Run(string contentFolder)
    {
        contentFolder = Path.GetFullPath(contentFolder);
        Parallel.ForEach(PetBuilder.FilesIn(contentFolder), file => ShootAll(contentFolder, file));
        return 0;
    }

    private static void ShootAll(string contentFolder, string file)
    {
        var (name, sheets) = (Path.GetFileNameWithoutExtension(file), Path.Combine(contentFolder, "pictures/TextureUI"));
        var (icons, upper) = ($"{sheets}/PetIcon", name.ToUpperInvariant());
        var model = PetBuilder.Make(contentFolder, file);
        // The head comes from a model that was baked as a whole, so its light is the same as in
        // the full picture.
        var (whole, head) = (Take([model]), Take(model.Children.Where(node => node.Name == "Head")));

        PictureFile.Save($"{icons}/Pet_{upper}", 320, canvas => Paint(canvas, whole, SKRect.Create(320, 320)));
        SaveWithGray($"{icons}/Pet_Icon_{name}", 150, whole);
        SaveWithGray($"{icons}/Pet_level_kit_{upper}", 90, whole);
        // 100 of 110 pixels, from 5 on, leave a margin of 5 on each side.
        PictureFile.Save($"{sheets}/Pet/Other/PetHome_point_{upper}", 110, canvas => Paint(canvas, head, SKRect.Create(5, 5, 100, 100)));
        PictureFile.Save($"{sheets}/Icon/Icon/icon_pet_{name}_piece.png", PieceIcon.Size, canvas =>
        {
            // The ground has to come first, as the head is painted over it.
            PieceIcon.PaintGround(canvas, PieceIcon.Green);
            Paint(canvas, head, SKRect.Create(18, 20, 68, 68));
        });
        if (name == Guide) PictureFile.Save($"{sheets}/Pet/Other/Pet_Guide", 190, canvas => Paint(canvas, whole, SKRect.Create(190, 190)));
    }

    private static Photo Take(IEnumerable<ModelNode> nodes) =>
        new Camera(nodes.Merge(), View.From(Pitch, Yaw, PixelsPerUnit), Surfaces.Find).Take();

    private static void SaveWithGray(string name, int size, Photo photo)
    {
        PictureFile.Save(name, size, canvas => Paint(canvas, photo, SKRect.Create(size, size)));
        PictureFile.Save($"{name}_gray", size, canvas =>
        {
            // Red, green and blue each become the same weighted sum, and alpha stays. The weights
            // add up to 1, so white remains white, while a pure green of 255 turns into a grey of
            // about 148.
            using var filter = SKColorFilter.CreateColorMatrix(
                [0.32f, 0.58f, 0.1f, 0, 0, 0.32f, 0.58f, 0.1f, 0, 0, 0.32f, 0.58f, 0.1f, 0, 0, 0, 0, 0, 1, 0]);
            using var paint = new SKPaint { ColorFilter = filter };
            // Paint draws without a paint of its own, so the filter sits on a layer and takes
            // effect when Restore puts that layer on the canvas.
            canvas.SaveLayer(paint);
            Paint(canvas, photo, SKRect.Create(size, size));
            canvas.Restore();
        });
    }

    /// <summary>Fits the photo into an area, standing on its lower edge.</summary>
    private static void Paint(SKCanvas canvas, Photo photo, SKRect area)
    {
        // The smaller ratio keeps the whole photo inside. One of 2000 x 1000 in an area of 150 x
        // 150 gets the scale 0.075, becomes 150 x 75 and fills the lower half.
        var scale = Math.Min(area.Width / photo.Width, area.Height / photo.Height);
        var (width, height) = (photo.Width * scale, photo.Height * scale);
        using var image = photo.ToImage();
        canvas.DrawImage(image, SKRect.Create(area.MidX - width / 2, area.Bottom - height, width, height), Sampling);
    }
}
