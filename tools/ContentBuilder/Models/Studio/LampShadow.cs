using System.Numerics;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>Finds how much of a lamp is seen from places between things. It is a little wide, so shadows are soft at their edges.</summary>
internal sealed class LampShadow
{
    /// <summary>Before anything is known of the places around.</summary>
    public static readonly Sample Unknown = new(new Vector3(float.MaxValue), 0);

    private const int Rays = 20;
    private const int EdgeRays = 4;
    private const float Width = 0.07f;
    private const float Far = 8;
    private readonly TriangleTree things;
    private readonly Vector3 lamp;
    private readonly Vector3[] places;
    private readonly float near;

    /// <param name="things">What throws shadows.</param>
    /// <param name="lamp">The way to it.</param>
    /// <param name="near">How far apart places may be that share a search for the lamp.</param>
    public LampShadow(TriangleTree things, Vector3 lamp, float near) =>
        (this.things, this.lamp, this.near, places) = (things, lamp, near, PlacesOn(lamp));

    /// <summary>What was found at a place.</summary>
    public readonly record struct Sample(Vector3 Place, float Arriving);

    /// <summary>
    /// The part of the lamp that is seen from a place, 0 to 1. Most places see all of it or nothing, which its edges tell.
    /// </summary>
    /// <param name="last">What was found close by; takes what is found now.</param>
    public float ArrivingAt(Vector3 place, ref Sample last)
    {
        // One ray confirms full light or full shade, which keeps the sharp edges of near shadows smooth.
        var isNear = Vector3.Distance(place, last.Place) < near;
        if (isNear && (last.Arriving is > 0 and < 1 || things.IsBlocked(place, lamp, Far) == (last.Arriving == 0))) return last.Arriving;
        var seen = Count(place, 0, EdgeRays);
        var isEdge = seen is > 0 and < EdgeRays;
        last = new Sample(place, isEdge ? (seen + Count(place, EdgeRays, Rays)) / Rays : seen / EdgeRays);
        return last.Arriving;
    }

    private float Count(Vector3 place, int from, int to)
    {
        var seen = 0;
        for (var i = from; i < to; i++) seen += things.IsBlocked(place, places[i], Far) ? 0 : 1;
        return seen;
    }

    /// <summary>Ways to points all over the lamp, those at its edge first.</summary>
    private static Vector3[] PlacesOn(Vector3 lamp)
    {
        var side = Vector3.Normalize(Vector3.Cross(lamp, Vector3.UnitY));
        var places = new Vector3[Rays];
        for (var i = 0; i < places.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i < EdgeRays ? i * MathF.Tau / EdgeRays : i * 2.399963f);
            var width = Width * MathF.Sqrt(1 - (float)i / places.Length);
            places[i] = Vector3.Normalize(lamp + side * cos * width + Vector3.Cross(side, lamp) * sin * width);
        }

        return places;
    }
}
