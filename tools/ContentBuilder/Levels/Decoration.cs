using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Something that only the finished model has.</summary>
internal sealed record Decoration(string Id, Solid Solid, Movement? Movement);
