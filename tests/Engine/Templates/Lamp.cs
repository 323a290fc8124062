/*
 * Serves as the object that template tests write into and read back. Attributes and child elements
 * fill its fields by name, and signals written in a template call its methods by name, which leave
 * their trace in Pressed, Told, Day and LastValue. Names are therefore matched as text, and a
 * rename breaks templates.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Templates;

/// <summary>A component with a member of every kind that templates can write.</summary>
public sealed class Lamp : Component
{
    public readonly Signal Click = new();
    public readonly Signal<bool> Changed = new();

    /// <summary>
    /// The default is not 0, so a value left alone can be told from one that was cleared.
    /// </summary>
    public float Strength = 1;
    public int Count;
    public int? Limit;
    public string Label = "";
    public bool IsOn;
    public Color Tint;
    public Vector2 Way;
    public Vector3 Size;
    public Quaternion Turn;
    public DayOfWeek Day;
    public DayOfWeek[] Days = [];
    public TimeSpan Wait;
    public double Exact;
    public Edges Margin;
    public Sides Open;
    public int[] Steps = [];
    public List<string> Words = [];
    public List<SceneObject> Bulbs = [];
    public List<Spark> Sparks = [];
    public Spark? First;
    public SceneObject? Shade;
    public SceneObject? Elsewhere;
    public Lamp? Twin;

    [Stored]
    private float heat = 20;

    public float Heat => heat;

    public int Pressed { get; private set; }

    public bool LastValue { get; private set; }

    public List<object> Told { get; } = [];

    public void Switch() => Pressed++;

    /// <summary>
    /// Templates name this in text, as in click="OnStar({n})", with the number written into the
    /// call.
    /// </summary>
    private void OnStar(int number) => Pressed += number;

    private void OnAnything(object value) => Told.Add(value);

    private void OnDay(DayOfWeek day) => Day = day;

    private void OnChanged(bool value) => LastValue = value;
}
