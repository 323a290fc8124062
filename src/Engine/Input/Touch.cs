using System.Numerics;

namespace Brenvale.Engine;

/// <summary>One finger on the screen, still counted in the frame in which it is lifted.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
