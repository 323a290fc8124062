/*
 * Copies a scene object with its components and children in two passes. CopyTree first creates the
 * objects and components and notes in copies which copy stands for which original. CopyWhole then
 * fills them, scene objects through CopyPlacement and components through CopyPlan, whose generated
 * methods call back into CopyValue and CopyBindings. The order matters: a member may refer to an
 * object further down the tree, whose copy must exist by then.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>Deep-copies an object; references into the original point into the copy afterwards.</summary>
internal sealed class Copier
{
    /// <summary>
    /// Shared by all copiers and concurrent, since CopyPlan.Prepare may ask from any thread.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, bool> Records = new();
    private static readonly ConcurrentDictionary<Type, bool> CopiedRecords = new();
    private readonly Dictionary<EngineObject, EngineObject> copies;
    /// <summary>
    /// Kept apart from copies, which may also hold known mappings whose values must not be filled
    /// here.
    /// </summary>
    private readonly List<(EngineObject Original, EngineObject Copy)> made = [];

    /// <param name="known">The known mappings: references to the keys become references to the values.</param>
    public Copier(Dictionary<EngineObject, EngineObject> known) => copies = known;

    /// <summary>The copy is not in the world yet.</summary>
    public static SceneObject Copy(SceneObject original) => new Copier([]).CopyWhole(original);

    public SceneObject CopyWhole(SceneObject original)
    {
        made.Clear();
        var copy = CopyTree(original);
        foreach (var (from, to) in made)
        {
            if (from is SceneObject item) CopyPlacement(item, (SceneObject)to);
            else CopyPlan.Copy(this, from, to);
        }

        return copy;
    }

    /// <summary>True for types whose values can be handed over as they are: nothing in them refers into the original.</summary>
    public static bool IsPlain(Type type)
    {
        if (type == typeof(string)) return true;
        // A member typed as a texture is plain, but one typed as EngineObject itself may hold a
        // component, so its value has to go through CopyValue.
        if (typeof(EngineObject).IsAssignableFrom(type)) return type != typeof(EngineObject) && !IsOfScene(type);
        return type.IsValueType && !IsRecord(Nullable.GetUnderlyingType(type) ?? type);
    }

    /// <summary>
    /// Replaces the bindings of the copy's own signal. A target inside the tree becomes its copy,
    /// one outside stays, and the arguments are handed over unchanged.
    /// </summary>
    public void CopyBindings(SignalBase from, SignalBase to)
    {
        if (from.Bindings.Length == 0 && to.Bindings.Length == 0) return;
        to.Bindings = [.. from.Bindings.Select(binding => binding with { Target = (Component)CopyValue(binding.Target)! })];
    }

    /// <summary>
    /// Engine objects without a mapping stay the same reference. Arrays, generic lists and copied
    /// records are made anew with their contents; anything else, such as a dictionary, is shared
    /// with the original.
    /// </summary>
    public object? CopyValue(object? value) => value switch
    {
        null or string => value,
        EngineObject item => copies.GetValueOrDefault(item, item),
        Array array => CopyArray(array),
        IList list when value.GetType().IsGenericType => CopyList(list),
        _ => IsCopiedRecord(value.GetType()) ? CopyRecord(value) : value,
    };

    public static bool IsOfScene(Type type) => type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);

    public static bool IsRecord(Type type) => Records.GetOrAdd(type, static type => type.IsDefined(typeof(DataAttribute), true));

    /// <summary>
    /// A record marked as shared is still a record for IsRecord, but CopyValue hands over the same
    /// instance.
    /// </summary>
    private static bool IsCopiedRecord(Type type) =>
        CopiedRecords.GetOrAdd(type, static type => type.GetCustomAttribute<DataAttribute>() is { IsShared: false });

    private SceneObject CopyTree(SceneObject original)
    {
        var copy = new SceneObject(original.World, original.Name)
        {
            Layer = original.Layer,
            Tag = original.Tag,
            Origin = original.Origin ?? (original.IsPlaced ? null : original),
        };
        Remember(original, copy);
        copy.SetActiveBeforePlacing(original.ActiveSelf);
        foreach (var component in original.Components)
        {
            // Gets no mapping, so a reference to a destroyed component is not redirected by this
            // copy.
            if (component.IsDestroyed) continue;
            Remember(component, copy.Attach((Component)Activator.CreateInstance(component.GetType())!));
        }

        foreach (var child in original.ChildList)
        {
            var childCopy = CopyTree(child);
            childCopy.LinkParent(copy);
            copy.ChildList.Add(childCopy);
        }

        return copy;
    }

    private void Remember(EngineObject original, EngineObject copy)
    {
        copies[original] = copy;
        made.Add((original, copy));
    }

    private static void CopyPlacement(SceneObject from, SceneObject to)
    {
        to.LocalRotation = from.LocalRotation;
        to.LocalScale = from.LocalScale;
        // With a rectangle only the depth is taken over: from a position of 5, 3, 2 just the 2.
        if (from.Rect is null) to.LocalPosition = from.LocalPosition;
        else to.SetDepth(from.LocalPosition.Z);
    }

    private Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        // Clone has already copied primitive values; other elements still refer to the original's.
        if (array.GetType().GetElementType()!.IsPrimitive) return copy;
        for (var i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(array.GetValue(i)), i);
        return copy;
    }

    private IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var item in list) copy.Add(CopyValue(item));
        return copy;
    }

    /// <summary>
    /// Records are not noted in copies, so one that two members share becomes two separate copies.
    /// </summary>
    private object CopyRecord(object value)
    {
        var copy = Activator.CreateInstance(value.GetType())!;
        CopyPlan.Copy(this, value, copy);
        return copy;
    }
}
