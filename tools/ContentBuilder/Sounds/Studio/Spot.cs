namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Where a player sits.</summary>
/// <param name="Pan">-1 is left, 1 right.</param>
/// <param name="Room">How much of the room is heard with it.</param>
internal readonly record struct Spot(float Volume, float Pan, float Room);
