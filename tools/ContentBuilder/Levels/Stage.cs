using System.Numerics;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Pieces that are put together in one go, and how the camera looks at them.</summary>
internal sealed record Stage(string Id, int Index, IReadOnlyList<Piece> Pieces, Vector3 CameraPlace, Vector3 CameraAngles,
    float CameraSize);
