namespace Brenvale.Game.Pets;

/// <summary>Whether a piece of furniture is owned or can be made.</summary>
public enum FurnitureState
{
    None = 0,
    Synthesized = 1, // made and owned
    Drawing = 2, // only the drawing is owned
    NotDrawing = 3,
    CanSynthesized = 4, // the drawing is owned and it can be made now
}
