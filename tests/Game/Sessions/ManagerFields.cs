/*
 * Walks the objects that a running app reaches from its static AppLocal values and yields a
 * ManagerField for each field whose type ManagerField.Fits accepts. Of finds the cell of each
 * local by its slot number and starts the walk. From there Inside and Below call each other:
 * Inside lists the fields of an object, and Below decides whether a field is a result, leads to
 * another object or ends the path. Both pass on one set of objects already seen, without which a
 * cycle of references would never end. Call Use first for a manager that must be covered, because
 * Of passes over locals without a cell.
 */
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Sessions;

/// <summary>Finds what the managers of a running game keep until it ends.</summary>
internal static class ManagerFields
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, and neither Static nor Instance is included, so a
    /// lookup that adds neither of the two finds nothing.
    /// </summary>
    private const BindingFlags Members = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly game = typeof(GameStart).Assembly;

    /// <summary>The game's static values, each with the name of its field.</summary>
    private static readonly Lazy<Dictionary<object, string>> locals = new(() => game.GetTypes()
        .Where(type => !type.ContainsGenericParameters).SelectMany(BasesOf)
        .SelectMany(type => type.GetFields(Members | BindingFlags.Static))
        .Where(field => field.FieldType.Name == typeof(AppLocal<>).Name)
        .DistinctBy(field => field.GetValue(null))
        .ToDictionary(field => field.GetValue(null)!, field => $"{field.DeclaringType!.Name}.{field.Name}"));

    /// <summary>Of managers that have been used.</summary>
    public static IEnumerable<ManagerField> Of(App app)
    {
        HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
        var slots = Read(app, "Slots")!;
        var cells = (object?[])Read(slots, "cells")!;
        // The slot of a local is its index in cells. An index past the end gives null, so a local
        // that has no cell yet is dropped and does not throw.
        var used = locals.Value.Select(local => (Name: local.Value, Cell: cells.ElementAtOrDefault((int)Read(local.Key, "slot")!)))
            .Where(local => local.Cell is not null).ToList();
        // Marks the managers before the first is walked, so that one manager's reference to
        // another is not followed and the fields appear under their own manager's name.
        foreach (var local in used)
            if (Read(local.Cell!, "Value") is { } manager && !manager.GetType().IsValueType) seen.Add(manager);
        // Runs only as the result is enumerated, and fills seen on the way. Enumerate the result
        // once: a second pass would skip the nested objects that the first has marked.
        return used.SelectMany(local => Read(local.Cell!, "Value") is { } manager && IsOfGame(manager.GetType())
            ? Inside(manager.GetType().Name, manager, seen)
            : Below(local.Name, local.Cell!, local.Cell!.GetType().GetField("Value")!, seen));
    }

    /// <summary>Makes a manager that has not been used yet.</summary>
    public static void Use(string manager) => _ = game.GetTypes().Single(type => type.Name == manager)
        .GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)!.GetValue(null);

    /// <summary>
    /// A property's backing field splits at its angle brackets into three parts, and NameOf takes
    /// the middle one, so the path shows the property's name.
    /// </summary>
    private static IEnumerable<ManagerField> Inside(string name, object owner, HashSet<object> seen) =>
        BasesOf(owner.GetType()).SelectMany(type => type.GetFields(Members | BindingFlags.Instance))
            .SelectMany(field => Below($"{name}.{NameOf(field)}", owner, field, seen));

    /// <summary>Of the property that the field is behind, if it is.</summary>
    private static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;

    private static IEnumerable<ManagerField> Below(string name, object owner, FieldInfo field, HashSet<object> seen)
    {
        if (ManagerField.Fits(field.FieldType)) return [new(name, owner, field)];
        if (field.GetValue(owner) is not { } value || value is Component) return [];
        if (value.GetType().Name == typeof(AccountLocal<>).Name)
        {
            // The value of an AccountLocal is held in AccountValues under the local itself as key.
            // The path goes on in that cell under the same name, or ends if there is no entry.
            return AccountValues.Current.TryGetValue(value, out var cell)
                ? Below(name, cell, cell.GetType().GetField("Value")!, seen)
                : [];
        }

        // Add returns false for an object met before, so one that two fields share is listed only
        // under the path that reached it first.
        return IsOfGame(value.GetType()) && seen.Add(value) ? Inside(name, value, seen) : [];
    }

    private static bool IsOfGame(Type type) => type.Assembly == game && type.IsClass && !type.IsAssignableTo(typeof(Delegate));

    /// <summary>
    /// Private fields of a base class are not returned for the derived type, so each class of the
    /// chain is asked in turn, up to the first from another assembly.
    /// </summary>
    private static IEnumerable<Type> BasesOf(Type type)
    {
        for (var each = type; each is not null && each.Assembly == game; each = each.BaseType) yield return each;
    }

    /// <summary>
    /// Looks only at what the runtime type itself declares, first for a field and then for a
    /// property; if it has neither, the call throws.
    /// </summary>
    private static object? Read(object owner, string name) => owner.GetType() is var type
        && type.GetField(name, Members | BindingFlags.Instance) is { } field
        ? field.GetValue(owner)
        : type.GetProperty(name, Members | BindingFlags.Instance)!.GetValue(owner);
}
