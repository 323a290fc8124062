/*
 * Puts into words how the components of a copied object differ from those of its template. Of
 * pairs each component that IsSeen lets through with the template's first one of exactly the same
 * type, then Compare and Tell turn the values of each plain member into a text. An empty text
 * means there is nothing to tell, and Of drops it. An object without a template, or a component
 * that the template lacks, yields nothing.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>How something looks otherwise than in its template: its colour, outline, font size, alignment and the like.</summary>
internal static class ChangedLooks
{
    /// <summary>
    /// A value counts as settled at multiples of 1/20: 0.35 makes 7 steps and is even, while 0.37
    /// makes 7.4 and is taken to be moving.
    /// </summary>
    private const float Steps = 20;

    /// <summary>Other lines tell them, or nobody sees them.</summary>
    private static readonly string[] untold =
    [
        nameof(Text.Text), nameof(Text.HasTags), nameof(Image.FillAmount), nameof(Image.HitThreshold), nameof(Graphic.TakesHits),
        nameof(PanelGroup.Interactable), nameof(PanelGroup.BlocksHits),
    ];

    /// <summary>
    /// The members are kept by type, so that later objects with the same components need no new
    /// search.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Member[]> membersOf = new();

    /// <param name="item">An object that was copied from a template.</param>
    /// <param name="describe">Tells a changed colour.</param>
    public static IEnumerable<string> Of(SceneObject item, Func<Color, string> describe) =>
        from part in item.Components.Where(IsSeen)
        let usual = item.Origin?.Components.FirstOrDefault(other => other.GetType() == part.GetType())
        where usual is not null
        from member in membersOf.GetOrAdd(part.GetType(), FindMembers)
        let look = Compare(member.Name, member.Get(part), member.Get(usual), describe)
        where look != ""
        select look;

    /// <summary>False for a value that is on its way to another one.</summary>
    public static bool IsEven(float value) => MathF.Abs(value * Steps - MathF.Round(value * Steps)) < 0.001f;

    private static bool IsSeen(Component part) => part is Graphic or PanelGroup or RectMask or LayoutGroup or LayoutItem or FlatRenderer;

    private static Member[] FindMembers(Type type) =>
        [.. MemberTable.Of(type).Values.Where(member => IsPlain(member.Type) && !untold.Contains(member.Name))];

    /// <summary>
    /// Objects of other classes stay out, since Tell would have only their ToString to show.
    /// </summary>
    private static bool IsPlain(Type type) =>
        type.IsValueType || type == typeof(string) || type == typeof(TextOutline) || type == typeof(Material);

    private static string Compare(string name, object? now, object? usual, Func<Color, string> describe)
    {
        if (Equals(now, usual)) return "";
        if (now is not Color colour || usual is not Color before) return Tell(name, now);
        // Opacity is told apart from the hue. With the same hue, a change from 1 to 0.5 gives
        // "Alpha 0.5", while 0.53 is taken for a fade and gives nothing.
        var opacity = colour.A == before.A ? "" : Tell(nameof(Graphic.Alpha), colour.A);
        return colour.WithAlpha(1) == before.WithAlpha(1) ? opacity : $"{describe(colour)} {opacity}".Trim();
    }

    private static string Tell(string name, object? value) => value switch
    {
        null => $"no {name}",
        float number => IsEven(number) ? $"{name} {Round(number)}" : "",
        Vector2 size => $"{name} {Round(size.X)} {Round(size.Y)}",
        Vector3 size => $"{name} {Round(size.X)} {Round(size.Y)} {Round(size.Z)}",
        TextOutline edge => $"{name} {SceneThing.Describe(edge.Color)} {Round(edge.Width)} {Round(edge.Shadow.X)} {Round(edge.Shadow.Y)}",
        Material material => $"{name} {material.Shader}",
        _ => string.Create(CultureInfo.InvariantCulture, $"{name} {value}"),
    };

    /// <summary>
    /// Adding 0 turns a negative zero into a plain one, so -0.001 is written as "0" and not as
    /// "-0".
    /// </summary>
    private static string Round(float value) => (MathF.Round(value, 2) + 0).ToString(CultureInfo.InvariantCulture);
}
