using System.Collections;

namespace Brenvale.Engine;

/// <summary>Copies an object with all below it; what refers into the original refers into the copy afterwards.</summary>
internal sealed class Copier
{
    private readonly Dictionary<EngineObject, EngineObject> copies = [];

    /// <summary>The copy is not in the world yet.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        var copier = new Copier();
        var copy = copier.CopyTree(original);
        copier.CopyValues();
        return copy;
    }

    private SceneObject CopyTree(SceneObject original)
    {
        var copy = new SceneObject(original.World, original.Name)
        {
            Layer = original.Layer,
            Tag = original.Tag,
        };
        copies[original] = copy;
        copy.SetActiveBeforePlacing(original.ActiveSelf);
        foreach (var component in original.Components)
        {
            if (component.IsDestroyed) continue;
            copies[component] = copy.Attach((Component)Activator.CreateInstance(component.GetType())!);
        }

        foreach (var child in original.ChildList)
        {
            var childCopy = CopyTree(child);
            childCopy.LinkParent(copy);
            copy.ChildList.Add(childCopy);
        }

        return copy;
    }

    private void CopyValues()
    {
        foreach (var (original, copy) in copies)
        {
            if (original is SceneObject from) CopyPlacement(from, (SceneObject)copy);
            else CopyMembers(original, copy);
        }
    }

    private static void CopyPlacement(SceneObject from, SceneObject to)
    {
        to.LocalRotation = from.LocalRotation;
        to.LocalScale = from.LocalScale;
        if (from.Rect is null) to.LocalPosition = from.LocalPosition;
        else to.SetDepth(from.LocalPosition.Z);
    }

    private void CopyMembers(object from, object to)
    {
        foreach (var member in MemberTable.Of(from.GetType()).Values)
        {
            var value = member.Get(from);
            if (value is SignalBase signal) CopyBindings(signal, (SignalBase)member.Get(to)!);
            else member.Set(to, CopyValue(value));
        }
    }

    private void CopyBindings(SignalBase from, SignalBase to)
    {
        if (from.Bindings.Count == 0) return;
        to.Bindings = [.. from.Bindings.Select(binding => binding with { Target = (Component)CopyValue(binding.Target)! })];
    }

    private object? CopyValue(object? value) => value switch
    {
        null or string => value,
        EngineObject item => copies.GetValueOrDefault(item, item),
        Array array => CopyArray(array),
        IList list when value.GetType().IsGenericType => CopyList(list),
        _ => CopyRecord(value),
    };

    private Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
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

    private object CopyRecord(object value)
    {
        var type = value.GetType();
        if (!type.IsDefined(typeof(DataAttribute), true)) return value;

        var copy = Activator.CreateInstance(type)!;
        CopyMembers(value, copy);
        return copy;
    }
}
