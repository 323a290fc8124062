using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Turning pieces, and what lies beside them.</summary>
internal static class JigsawDirections
{
    private const float QuarterTurn = 90;

    extension(JigsawDirection direction)
    {
        public bool IsTurned => direction > JigsawDirection.Up;

        /// <summary>The angle about the z axis at which such a piece is shown.</summary>
        public float Angle => direction.IsTurned ? -QuarterTurn * (int)direction : 0;

        /// <summary>The direction after one more tap.</summary>
        public JigsawDirection GetNextRotationDirection() =>
            direction == JigsawDirection.NoDirection ? JigsawDirection.Right : (JigsawDirection)(((int)direction + 1) % 4);

        /// <summary>A way in the picture, as it is seen on a piece that is turned like this.</summary>
        public Vector2 GetDirectionRelationship(Vector2 way) => direction switch
        {
            JigsawDirection.Right => new Vector2(way.Y, -way.X),
            JigsawDirection.Down => -way,
            JigsawDirection.Left => new Vector2(-way.Y, way.X),
            _ => way,
        };
    }
}
