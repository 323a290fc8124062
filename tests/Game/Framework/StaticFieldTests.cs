/*
 * Scans the types of the game assembly by reflection and fails with a list of the static fields
 * whose content could change. Constants pass, and so do readonly fields whose type IsFixed
 * accepts, following base types and instance fields recursively. Types made by the compiler or a
 * generator are skipped.
 */
using System.CodeDom.Compiler;
using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class StaticFieldTests
{
    /// <summary>
    /// Generic types stand here as open definitions, because IsFixed reduces a closed type such as
    /// FrozenSet&lt;int&gt; to its definition before it looks here.
    /// </summary>
    private static readonly Type[] Fixed =
    [
        typeof(AppLocal<>), typeof(AccountLocal<>), typeof(string), typeof(CultureInfo), typeof(Regex), typeof(FrozenDictionary<,>),
        typeof(FrozenSet<>),
    ];

    /// <summary>
    /// DeclaredOnly is enough because IsFixed visits the base type itself, which also reaches
    /// private fields of the base.
    /// </summary>
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What one running game changes there, the next one in the same process would find.</summary>
    [Fact]
    public void TheGameKeepsNothingInStaticFieldsThatCanChange()
    {
        var fields = typeof(GameStart).Assembly.GetTypes()
            .Where(type => !IsMadeByCompiler(type))
            .SelectMany(type =>
            type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => !field.IsLiteral && !(field.IsInitOnly && IsFixed(field.FieldType)));
        // A readonly List<int> is reported too: List<> is neither in Fixed nor a type of the game.
        Assert.Empty(fields.Select(field => $"{field.DeclaringType!.Name}.{field.Name} belongs into an AppLocal"));
    }

    /// <summary>Arrays pass as tables; objects of the game pass when all that they hold is fixed too.</summary>
    private static bool IsFixed(Type type)
    {
        if (type.IsValueType || type.IsArray || Fixed.Contains(type.IsGenericType ? type.GetGenericTypeDefinition() : type)) return true;
        // The object type ends the walk up the base types; other outside types that are not listed
        // count as changeable.
        if (type.Assembly != typeof(GameStart).Assembly) return type == typeof(object);
        return IsFixed(type.BaseType!) && type.GetFields(Members).All(field => field.IsInitOnly && IsFixed(field.FieldType));
    }

    /// <summary>
    /// A type nested in generated code need not carry the attribute itself, so the outer types are
    /// asked as well.
    /// </summary>
    private static bool IsMadeByCompiler(Type type) =>
        type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.IsDefined(typeof(GeneratedCodeAttribute)) ||
        (type.DeclaringType is { } outer && IsMadeByCompiler(outer));
}
