/*
 * Fills a component or record from an element, first from its attributes and then from its inner
 * elements. Write passes signals to EventBinder and masks to Layers; TryRead converts the rest,
 * choosing between list, scene object, asset and plain value by the member's type. Inner elements
 * become lists or records, and records go through WriteAll again. Unknown names and unreadable
 * values are reported with their place, and writing goes on with the next one.
 */
using System.Collections;

namespace Brenvale.Engine;

/// <summary>Sets members of components and records to what a content file says.</summary>
internal sealed class MemberWriter(Templates templates, TemplateIds ids, bool isPart)
{
    private readonly EventBinder events = new(templates, isPart);

    /// <summary>Sets all members that the attributes and inner elements of <paramref name="element"/> name.</summary>
    /// <param name="near">The object from which references are looked up; null in files without objects.</param>
    public void WriteAll(object target, Markup element, SceneObject? near)
    {
        // Collected before anything is written, so that setters run in the order of Member.Order
        // and not in that of the file. If Min is declared before Max, max="9" min="2" still sets
        // Min first.
        var found = new List<Assignment>(element.Values.Count);
        foreach (var value in element.Values)
        {
            if (MemberTable.Find(target.GetType(), value.Name) is { } member) Assignment.Insert(found, 0, new(target, member, value));
            else templates.Report(value.Place, $"{element}: {target.GetType().Name} has no {value.Name}");
        }

        foreach (var assignment in found) Write(assignment, near);
        foreach (var child in element.Children) WriteInner(target, child, near);
    }

    public void Write(Assignment assignment, SceneObject? near)
    {
        var (target, member, value) = assignment;
        if (member.IsSignal)
        {
            // The signal that the member already holds gets the handlers; the member itself is not
            // set, so it must not be null here.
            if (near is not null) events.Bind((SignalBase)member.Get(target)!, value, near);
        }
        else if (member.IsMask && Layers.TryParseMask(value.Text, out var mask))
        {
            // Text that is no mask falls through to the next branch and is read as the member's
            // own type.
            Set(target, member, mask, value.Place);
        }
        else if (TryRead(member.Type, value, near, out var result))
        {
            // Only a member whose whole value is a string is translated; strings inside a list
            // stay as written.
            if (result is string text) result = Translate(target, member, text, value.Place);
            Set(target, member, result, value.Place);
        }
    }

    private void WriteInner(object target, Markup element, SceneObject? near)
    {
        if (MemberTable.Find(target.GetType(), element.Name) is not { } member)
        {
            templates.Report(element.Place, $"{target.GetType().Name} has no {element.Name}");
        }
        else if (ItemTypeOf(member.Type) is { } itemType)
        {
            // Children that cannot be read are left out, so the list becomes shorter instead of
            // holding nulls.
            var items = element.Children.Select(child => ReadItem(itemType, child, near)).Where(item => item is not null);
            Set(target, member, MakeList(member.Type, itemType, items), element.Place);
        }
        else if (ReadItem(member.Type, element, near) is { } value)
        {
            Set(target, member, value, element.Place);
        }
    }

    private object? ReadItem(Type type, Markup element, SceneObject? near)
    {
        // MarkupReader stores the text between tags as a value named "text", so <speed>3</speed>
        // is read like an attribute. Records are excepted, since "text" may be one of their
        // members.
        if (element.Find("text") is { } value && !Copier.IsRecord(type))
        {
            return TryRead(type, value, near, out var simple) ? simple : null;
        }

        // An element with a capital names the exact type, which may derive from the declared one;
        // in lower case it stands for the declared type itself.
        var exact = element.IsComponent ? ComponentTypes.Find(element.Name, type) : type;
        if (exact is null or { IsAbstract: true } || !Copier.IsRecord(exact))
        {
            templates.Report(element.Place, $"{element} should be {ValueReader.Describe(type)}");
            return null;
        }

        var item = Activator.CreateInstance(exact)!;
        WriteAll(item, element, near);
        return item;
    }

    private bool TryRead(Type type, MarkupValue value, SceneObject? near, out object? result)
    {
        if (!type.IsValueType && type != typeof(string))
        {
            if (ItemTypeOf(type) is { } itemType) return TryReadList(type, itemType, value, near, out result);
            if (Copier.IsOfScene(type)) return TryFindObject(type, value, near, out result);
            if (templates.IsAsset(type)) return templates.TryLoad(type, value, out result);
        }

        if (templates.Reader.TryRead(type, value.Text, out result)) return true;
        templates.Report(value.Place, $"{value} should be {ValueReader.Describe(type)}");
        return false;
    }

    private bool TryReadList(Type type, Type itemType, MarkupValue value, SceneObject? near, out object? result)
    {
        // Numbers and enums may be separated by spaces, "1 2 3", unless the text has a comma.
        // Other items are split only at commas, so "Iron Sword, Shield" gives two.
        var isSimple = itemType.IsPrimitive || itemType.IsEnum;
        var separators = isSimple && !value.Text.Contains(',') ? ' ' : ',';
        var texts = value.Text.Split(separators, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // The copy keeps name and place, so a report about one item still points to its attribute.
        // The query is lazy and must be enumerated only once, or its reports would be repeated.
        var items = texts.Select(text => TryRead(itemType, value with { Text = text }, near, out var item) ? item : null);
        result = MakeList(type, itemType, items.Where(item => item is not null));
        // Succeeds even when items were dropped: these have been handled one by one, and the
        // member gets the rest, possibly an empty list.
        return true;
    }

    /// <summary>Finds an object of the template, or another template or model by its path.</summary>
    private bool TryFindObject(Type type, MarkupValue value, SceneObject? near, out object? result)
    {
        var isDouble = false;
        var found = near is null ? null : ids.Find(near, value.Text, out isDouble);
        // A slash may stand in a path inside this template or in the path of another file. The
        // inner object is tried first, so it hides a file of the same path.
        if (found is null && value.Text.Contains('/') && templates.HasObject(value.Text))
        {
            var isLoaded = templates.TryLoad(typeof(SceneObject), value, out var other);
            result = other is null ? null : TemplateIds.PartOf((SceneObject)other, type);
            return isLoaded;
        }

        result = found is null ? null : TemplateIds.PartOf(found, type);
        if (found is null) templates.Report(value.Place, $"{value} should be the id of an object in this template");
        else if (isDouble) templates.Report(value.Place, $"{value} could be several objects; write a path such as Frame/{value.Text}");
        else if (result is null) templates.Report(value.Place, $"{value}: that object has no {type.Name}");
        // An id that fits several objects is reported, but the object found is still used if it
        // has the wanted type.
        return result is not null;
    }

    // "#1950" is a text by its number; what stays on the object keeps it in the player's language.
    private string Translate(object target, Member member, string text, MarkupPlace place)
    {
        // Text such as "#" or "#ff0000" has no whole number after the sign and stays as it is.
        if (text.Length < 2 || text[0] != '#' || !int.TryParse(text.AsSpan(1), out var id)) return text;
        var translated = templates.Translations.Find(id);
        if (translated is null) templates.Report(place, $"there is no text {text}");
        // Without a translation the number itself is shown, "#1950".
        text = translated ?? text;
        // A record has no owner to attach anything to, so it gets only the text and not its
        // number.
        if (target is not Component component) return text;
        component.Owner.Attach(new TranslatedText { Target = component, Member = member.Name, Number = id, Shown = text });
        return text;
    }

    private void Set(object target, Member member, object? value, MarkupPlace place)
    {
        // A setter that throws must not stop the rest of the file. The innermost error is reported
        // because outer ones may only wrap it.
        try
        {
            member.Set(target, value);
        }
        catch (Exception error)
        {
            templates.Report(place, $"{target.GetType().Name}.{member.Name}: {error.GetBaseException().Message}");
        }
    }

    /// <summary>What a list or an array holds; null for other types.</summary>
    internal static Type? ItemTypeOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        // Only List itself counts; a member declared as an interface such as IList gives null and
        // is treated as a single value.
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    private static IList MakeList(Type type, Type itemType, IEnumerable<object?> items)
    {
        // The item type is known only at run time, hence the reflection. Arrays need their length
        // in advance, so they are copied from the finished list.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (var item in items) list.Add(item);
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(itemType, list.Count);
        list.CopyTo(array, 0);
        return array;
    }
}
