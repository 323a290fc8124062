/*
 * Carries the changes of a template over to the objects copied from its former version. The
 * constructor pairs old objects and components with new ones in successors, and Apply looks
 * through the world for objects whose Origin is among them. For each, Update first matches the
 * live tree and removes what is gone, then adds what is new, and at last writes the values that
 * differ between the two versions. Live values are not compared, so what code changed stays
 * wherever the file did not change.
 */
using System.Collections;

namespace Brenvale.Engine;

/// <summary>
/// The difference between two versions of a template. Live copies take over what the file says differently now; what code has
/// done to them since stays.
/// </summary>
internal sealed class TemplateChange
{
    /// <summary>
    /// From the former version to the new one. Something removed from the template has no entry,
    /// which is how Collect recognises it.
    /// </summary>
    private readonly Dictionary<EngineObject, EngineObject> successors = [];

    public TemplateChange(SceneObject before, SceneObject after) => Pair(before, after);

    public void Apply(World world)
    {
        foreach (var root in world.RootList.ToArray()) Apply(root);
    }

    private void Apply(SceneObject item)
    {
        // Update takes care of everything below a copy, so the search goes deeper only where there
        // is none. It walks over a snapshot, as updates add and destroy children.
        if (item.Origin is { } origin && successors.ContainsKey(origin)) Update(item);
        else foreach (var child in item.ChildList.ToArray()) Apply(child);
    }

    private void Pair(SceneObject before, SceneObject after)
    {
        successors[before] = after;
        PairAll(before.Components, after.Components, component => component.GetType(), (old, now) => successors[old] = now);
        // Children are paired by name, so a renamed object counts as one removed and one added.
        PairAll(before.Children, after.Children, child => child.Name, Pair);
    }

    /// <summary>Pairs what has the same key: first with first, second with second.</summary>
    private static void PairAll<T>(IEnumerable<T> before, IEnumerable<T> after, Func<T, object> key, Action<T, T> pair)
    {
        // A copy from which each match is taken out, so nothing is paired twice. Two old children
        // named Row against one new one pair the first and leave the second without a successor.
        var left = after.ToList();
        foreach (var old in before)
        {
            var index = left.FindIndex(now => key(now).Equals(key(old)));
            if (index < 0) continue;
            pair(old, left[index]);
            left.RemoveAt(index);
        }
    }

    private void Update(SceneObject root)
    {
        // Leads from things of the new version to their live counterparts; the copier is built on
        // it.
        var live = new Dictionary<EngineObject, EngineObject>();
        var kept = new List<(EngineObject Before, EngineObject Live)>();
        Collect(root, live, kept);
        var copier = new Copier(live);
        // Everything new has to exist before values are written, because a changed value may refer
        // to it.
        foreach (var (before, item) in kept.ToArray())
        {
            if (before is SceneObject old) AddNew(old, (SceneObject)item, copier, live);
        }

        foreach (var (before, item) in kept)
        {
            if (before is SceneObject old) UpdateObject(old, (SceneObject)item);
            else UpdateMembers(before, successors[before], item, copier);
        }
    }

    /// <summary>Matches a live copy's objects to the template's, and destroys those that were removed.</summary>
    private void Collect(SceneObject item, Dictionary<EngineObject, EngineObject> live, List<(EngineObject, EngineObject)> kept)
    {
        if (item.Origin is { } origin)
        {
            if (successors.TryGetValue(origin, out var now))
            {
                Keep(origin, now, item);
                PairAll(origin.Components, item.Components, component => component.GetType(), KeepComponent);
            }
            else if (origin.Parent is { } above && successors.ContainsKey(above))
            {
                item.DestroyNow();
                return;
            }
        }

        foreach (var child in item.ChildList.ToArray())
        {
            // A second copy of the same row has references of its own.
            if (child.Origin is { } own && successors.TryGetValue(own, out var known) && live.ContainsKey(known)) Update(child);
            else Collect(child, live, kept);
        }

        void KeepComponent(Component before, Component own)
        {
            if (successors.TryGetValue(before, out var after)) Keep(before, after, own);
        }

        void Keep(EngineObject before, EngineObject after, EngineObject own)
        {
            // live is keyed by the new version, kept by the former one, which UpdateObject and
            // UpdateMembers need for comparing.
            live[after] = own;
            kept.Add((before, own));
        }
    }

    private void AddNew(SceneObject before, SceneObject item, Copier copier, Dictionary<EngineObject, EngineObject> live)
    {
        var after = (SceneObject)successors[before];
        foreach (var component in after.Components)
        {
            if (live.ContainsKey(component)) continue;
            // Entered before its values are copied, so that a reference among them can already
            // find the live component.
            live[component] = item.Add(component.GetType());
            CopyPlan.Copy(copier, component, live[component]);
        }

        for (var i = 0; i < after.Children.Count; i++)
        {
            if (live.ContainsKey(after.Children[i])) continue;
            var child = copier.CopyWhole(after.Children[i]);
            item.World.Place(child, item);
            // Gives it the place it has in the template: a new third child gets index 2.
            child.Index = i;
        }
    }

    private void UpdateObject(SceneObject before, SceneObject item)
    {
        var after = (SceneObject)successors[before];
        // From now on the object counts as a copy of the new version, so the next change will find
        // it.
        item.Origin = after;
        // Here and below, both versions are compared with each other. If the file and the code
        // both changed a value, the file wins.
        if (before.Layer != after.Layer) item.Layer = after.Layer;
        if (before.Tag != after.Tag) item.Tag = after.Tag;
        if (before.LocalRotation != after.LocalRotation) item.LocalRotation = after.LocalRotation;
        if (before.LocalScale != after.LocalScale) item.LocalScale = after.LocalScale;
        // An object with a rectangle takes over only its depth here; the next line moves those
        // without one as a whole.
        if (before.LocalPosition.Z != after.LocalPosition.Z) item.SetDepth(after.LocalPosition.Z);
        if (before.Rect is null && before.LocalPosition != after.LocalPosition) item.LocalPosition = after.LocalPosition;
        if (before.ActiveSelf != after.ActiveSelf) item.SetActive(after.ActiveSelf);
    }

    private void UpdateMembers(EngineObject before, EngineObject after, EngineObject item, Copier copier)
    {
        foreach (var member in MemberTable.Of(before.GetType()).Values)
        {
            var value = member.Get(after);
            if (IsSame(member.Get(before), value)) continue;
            // The live signal stays the same object and only receives bindings; other values are
            // copied and replace the member.
            if (value is SignalBase signal) copier.CopyBindings(signal, (SignalBase)member.Get(item)!);
            else member.Set(item, copier.CopyValue(value));
        }
    }

    private bool IsSame(object? before, object? after)
    {
        if (before is null || after is null) return ReferenceEquals(before, after);
        // A reference counts as unchanged if it leads to the successor of what it led to before;
        // an object outside the template stands for itself. Bindings are compared in the same way
        // by target, then by their remaining values, and records member by member.
        return before switch
        {
            EngineObject old => ReferenceEquals(successors.GetValueOrDefault(old, old), after),
            string => before.Equals(after),
            SignalBase signal => IsSameList(signal.Bindings, ((SignalBase)after).Bindings),
            Binding binding => after is Binding now && IsSame(binding.Target, now.Target) && binding with { Target = now.Target } == now,
            IList list => IsSameList(list, (IList)after),
            _ when Copier.IsRecord(before.GetType()) => before.GetType() == after.GetType()
                && MemberTable.Of(before.GetType()).Values.All(member => IsSame(member.Get(before), member.Get(after))),
            _ => before.Equals(after),
        };
    }

    /// <summary>
    /// Order counts: two entries that changed places make the lists differ.
    /// </summary>
    private bool IsSameList(IList before, IList after)
    {
        if (before.Count != after.Count) return false;
        for (var i = 0; i < before.Count; i++)
        {
            if (!IsSame(before[i], after[i])) return false;
        }

        return true;
    }
}
