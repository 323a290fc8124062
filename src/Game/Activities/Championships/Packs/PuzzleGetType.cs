namespace Brenvale.Game.Activities.Championships;

/// <summary>A way to a model: its city, or how the levels of its play mode are won.</summary>
/// <param name="City">None for a way that is not a city.</param>
/// <param name="Kit">None for a way without a kit.</param>
public sealed record PuzzleGetType(PuzzleName Level, City City, PlayMode PlayMode, Kit Kit);
