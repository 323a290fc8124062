using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>
/// The shapes that recipes are made of. Each stands on the ground with its middle over the origin and its front towards -z,
/// and is white: the recipe paints it.
/// </summary>
internal static class ShapeBook
{
    private static readonly Dictionary<string, Func<Attributes, Tools, Solid>> Shapes = new()
    {
        ["box"] = Blocks.Box,
        ["cylinder"] = Blocks.Cylinder,
        ["prism"] = Blocks.Prism,
        ["cone"] = Blocks.Cone,
        ["beam"] = Blocks.Beam,
        ["ball"] = Rounds.Ball,
        ["dome"] = Rounds.Dome,
        ["lathe"] = Rounds.Lathe,
        ["blob"] = Rounds.Blob,
        ["torus"] = Rounds.Torus,
        ["extrude"] = Boards.Extrude,
        ["plate"] = Boards.Plate,
        ["arch"] = Boards.Arch,
        ["gable"] = Boards.Gable,
        ["wedge"] = Boards.Wedge,
        ["text"] = Letters.Text,
        ["roof"] = Roofs.Gabled,
        ["hip"] = Roofs.Hipped,
        ["tiles"] = Roofs.Tiles,
        ["spire"] = Roofs.Round,
        ["pagoda"] = Roofs.Curved,
        ["stairs"] = Rows.Stairs,
        ["fence"] = Rows.Fence,
        ["planks"] = Rows.Planks,
        ["bricks"] = Rows.Bricks,
    };

    public static Func<Attributes, Tools, Solid>? Find(string name) => Shapes.GetValueOrDefault(name);
}
