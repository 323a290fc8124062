using System.Numerics;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>How a piece or a decoration moves in the finished model.</summary>
/// <param name="Spin">Degrees that it turns by, again and again.</param>
/// <param name="Sway">Degrees that it rocks to either side.</param>
/// <param name="Drift">How far it travels before it comes back.</param>
/// <param name="Pivot">The point that it turns about; its middle when null.</param>
/// <param name="Time">Seconds for one turn, or for one way of a sway or drift.</param>
internal sealed record Movement(Vector3 Spin, Vector3 Sway, Vector3 Drift, Vector3? Pivot, float Time)
{
    /// <summary>For a decoration that needs a mesh of its own although it does not move.</summary>
    public static readonly Movement Still = new(default, default, default, null, 0);

    /// <summary>Null for an element that stands still.</summary>
    public static Movement? Read(Attributes values)
    {
        var (spin, sway, drift) = (values.Vector("spin", default), values.Vector("sway", default), values.Vector("drift", default));
        if (spin != default && sway != default) throw values.Wrong("sway", "can't go together with spin");
        Vector3? pivot = values.Text("pivot") is null ? null : values.Vector("pivot", default);
        var time = values.Number("time", spin == default ? 2 : 12);
        return (spin, sway, drift) == default ? null : new Movement(spin, sway, drift, pivot, time);
    }

    /// <summary>The tween components for an object that rests at <paramref name="place"/>.</summary>
    public IEnumerable<XElement> Tweens(Vector3 place)
    {
        if (Spin != default) yield return Tween("angles", default, Spin, backAndForth: false);
        if (Sway != default) yield return Tween("angles", -Sway, Sway, backAndForth: true);
        if (Drift != default) yield return Tween("position", place, place + Drift, backAndForth: true);
    }

    private static string Text(Vector3 vector) => FormattableString.Invariant($"{vector.X:0.####} {vector.Y:0.####} {vector.Z:0.####} 0");

    private XElement Tween(string what, Vector3 from, Vector3 to, bool backAndForth) => new(
        "Tween", new XAttribute("what", what), new XAttribute("from", Text(from)), new XAttribute("to", Text(to)),
        new XAttribute("time", Time), new XAttribute("ease", backAndForth ? "InOutSine" : "Linear"), new XAttribute("loops", -1),
        new XAttribute("backAndForth", backAndForth));
}
