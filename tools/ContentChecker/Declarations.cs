/*
 * Turns types into lines of text that change when something that a template can name changes, so
 * that TemplateCheck can make the result part of its stamp. The work runs in parallel, but the
 * lines keep the order of the types given, as a mere change of order would look like a change of
 * code.
 */
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.ContentChecker;

/// <summary>Describes what templates can name in code: components, data records and enumerations, without their methods' bodies.</summary>
public static class Declarations
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static string Describe(IEnumerable<Type> types) =>
        string.Join('\n', types.Where(CanBeNamed).AsParallel().AsOrdered().SelectMany(Describe));

    private static bool CanBeNamed(Type type) =>
        type.IsEnum || type.IsSubclassOf(typeof(Component)) || type.IsDefined(typeof(DataAttribute), inherit: true);

    /// <summary>
    /// Names that start with '&lt;' belong to such things as lambdas and backing fields. Leaving
    /// them out keeps a new lambda inside a method from changing the text.
    /// </summary>
    private static IEnumerable<string> Describe(Type type) => type.GetMembers(Declared)
        .Where(member => !member.Name.StartsWith('<'))
        .Prepend(type)
        .Select(member => $"{member} {ModifiersOf(member)} {string.Join(' ', member.CustomAttributes)}");

    /// <summary>
    /// Properties and events give nothing, since their accessors are listed as methods with
    /// attributes of their own.
    /// </summary>
    private static string ModifiersOf(MemberInfo member) => member switch
    {
        Type type => $"{type.Attributes:D} {type.BaseType}",
        FieldInfo field => $"{field.Attributes:D}",
        MethodBase method => $"{method.Attributes:D}",
        _ => "",
    };
}
