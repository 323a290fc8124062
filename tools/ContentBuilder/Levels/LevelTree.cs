using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The finished model of a level as something that stops light and sight. Any of its pieces can be left out.</summary>
internal sealed class LevelTree
{
    private const short Ground = 1;
    private readonly Level level;
    private readonly Dictionary<string, short> numbers = [];

    public LevelTree(Level level)
    {
        this.level = level;
        var (corners, owners) = (new List<Vector3>(), new List<short>());
        Add(Ground, level.Ground, Vector3.Zero);
        foreach (var piece in level.Parts)
        {
            numbers[piece.Id] = (short)(Ground + 1 + numbers.Count);
            Add(numbers[piece.Id], piece.StillSolid, piece.Middle);
        }

        Whole = new TriangleTree([.. corners], [.. owners]);

        void Add(short number, Solid solid, Vector3 place)
        {
            corners.AddRange(solid.TriangleCorners().Select(corner => corner + place));
            owners.AddRange(Enumerable.Repeat(number, corners.Count / 3 - owners.Count));
        }
    }

    /// <summary>With all pieces.</summary>
    public TriangleTree Whole { get; }

    /// <summary>What rays met that went out from its surfaces.</summary>
    public RayMemory Rays { get; } = new();

    /// <summary>With some pieces only, and perhaps the ground.</summary>
    public TriangleTree Only(IEnumerable<Piece> pieces, bool hasGround)
    {
        var counted = new bool[numbers.Count + 2];
        counted[Ground] = hasGround;
        foreach (var part in pieces.SelectMany(PartsOf)) counted[numbers[part.Id]] = true;
        return Whole.Only(counted);
    }

    /// <summary>A piece that was put together before stands for the pieces that it is made of.</summary>
    private IEnumerable<Piece> PartsOf(Piece piece) =>
        piece.Group is null ? [piece] : level.Stages.First(stage => stage.Id == piece.Group).Pieces.SelectMany(PartsOf);
}
