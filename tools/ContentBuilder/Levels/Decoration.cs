using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Something that only the finished model has.</summary>
/// <param name="Holder">The path of an object above it that game code switches on and off; empty for none.</param>
internal sealed record Decoration(string Id, Solid Solid, Movement? Movement, string Holder);
