/*
 * Decides for the null check analyzer whether a value may be a destroyed object. The value's type
 * must be or derive from one of the engine's scene types, and its origin must not be fresh.
 * Freshness is followed recursively through the expression, and for a local variable back to its
 * initializer. Whatever is not recognised as fresh, such as a field or a parameter, counts as
 * possibly destroyed.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Brenvale.Analyzers;

/// <summary>Tells values that were kept, and may have been destroyed since, from those that were just looked up.</summary>
internal static class Liveness
{
    /// <summary>
    /// Compared with assembly names, not with namespaces.
    /// </summary>
    private const string Engine = "Brenvale.Engine";

    public static bool MayBeDestroyed(IOperation value) => IsInScene(value.Type) && !IsFresh(value);

    /// <summary>
    /// Climbs the base types until a scene type is met or none is left. A type parameter is judged
    /// by its constraints, so T counts where T : Component.
    /// </summary>
    private static bool IsInScene(ITypeSymbol? type) => type switch
    {
        null => false,
        ITypeParameterSymbol parameter => parameter.ConstraintTypes.Any(IsInScene),
        { Name: "SceneObject" or "Component", ContainingAssembly.Name: Engine } => true,
        _ => IsInScene(type.BaseType),
    };

    /// <summary>
    /// The order matters: Instance is accepted before setters are looked at. A property that anyone
    /// may set is treated like a kept value. Of a ?? b only b is followed, since the analyzer
    /// checks a when it meets the ?? itself; a choice needs both of its branches fresh.
    /// </summary>
    private static bool IsFresh(IOperation value) => value switch
    {
        IInvocationOperation call => ReturnsLive(call.TargetMethod),
        // Singletons forget an instance that was destroyed.
        IPropertyReferenceOperation { Property: { IsStatic: true, Name: "Instance" } } => true,
        IPropertyReferenceOperation { Property: { SetMethod: not { DeclaredAccessibility: Accessibility.Public } } property } =>
            ReturnsLive(property),
        IConditionalAccessOperation access => IsFresh(access.WhenNotNull),
        ICoalesceOperation coalesce => IsFresh(coalesce.WhenNull),
        IConditionalOperation { WhenFalse: { } otherwise } choice => IsFresh(choice.WhenTrue) && IsFresh(otherwise),
        IConversionOperation conversion => IsFresh(conversion.Operand),
        ILocalReferenceOperation local => IsFreshLocal(local),
        _ => value is IObjectCreationOperation or ILiteralOperation,
    };

    private static bool ReturnsLive(ISymbol member) =>
        member.ContainingAssembly.Name == Engine || member.GetAttributes().Any(mark => mark.AttributeClass?.Name == "ReturnsLiveAttribute");

    /// <summary>A variable that was given a fresh value once, in a function that neither waits nor hands it to a callback.</summary>
    private static bool IsFreshLocal(ILocalReferenceOperation use)
    {
        // Climbs to the nearest lambda or local function, or else to the root of the operations. A
        // variable declared outside that lambda is then not found below, so it isn't fresh: the
        // callback may run long after the lookup.
        IOperation function = use;
        while (function is { Parent: { } parent } and not (IAnonymousFunctionOperation or ILocalFunctionOperation)) function = parent;

        var steps = function.Descendants().ToList();
        // Other code can destroy the object during an await or a yield, so one anywhere in the
        // function is enough, even after the use. So is any later assignment, whatever its value.
        if (steps.Any(step => step.Kind is OperationKind.YieldReturn or OperationKind.Await || Assigns(step, use.Local))) return false;
        var declaration = steps.OfType<IVariableDeclaratorOperation>().FirstOrDefault(step => IsSame(step.Symbol, use.Local));
        // A variable declared without a value, such as that of a foreach, isn't fresh.
        return declaration?.Initializer is { } initializer && IsFresh(initializer.Value);
    }

    /// <summary>
    /// Also covers compound forms such as ??=, which are assignments too. The initializer of a
    /// declaration is not one.
    /// </summary>
    private static bool Assigns(IOperation step, ILocalSymbol local) =>
        step is IAssignmentOperation { Target: ILocalReferenceOperation target } && IsSame(target.Local, local);

    private static bool IsSame(ISymbol left, ISymbol right) => SymbolEqualityComparer.Default.Equals(left, right);
}
