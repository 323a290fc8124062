/*
 * Expands the use, repeat and slot elements of a template into the objects they stand for.
 * Assemble unwraps the outermost element, and Expand appends the result of each element to a list,
 * since one element may give none, one or several. What stands inside a use is expanded in the
 * scope of its user, while the part's own markup gets a scope with its own texts. Join then brings
 * both together and lays the user's overrides on top.
 */
using System.Globalization;

namespace Brenvale.Engine;

/// <summary>Puts a template together: parts in place of each use, repeated elements, and what a kind of object has inside.</summary>
internal sealed class PartAssembler(Templates templates)
{
    private const string PartFolder = "prefab/Parts/";
    /// <summary>
    /// Paths of the parts being expanded, innermost on top; a path found here again would recurse
    /// without end.
    /// </summary>
    private readonly Stack<string> open = new();

    /// <summary>The outermost object of a file with everything in place.</summary>
    public Markup? Assemble(Markup file)
    {
        var (root, defaults) = Unwrap(file);
        // Nobody uses the outermost file, so its content is empty and a slot in it shows its own
        // children.
        return root is null ? null : ExpandOne(root, new PartScope(defaults, []));
    }

    // A part may stand in a <part> element, whose attributes are its placeholders with their first texts.
    private (Markup? Root, Dictionary<string, MarkupValue> Defaults) Unwrap(Markup file)
    {
        // A file without a part element is its own root and has no placeholders. With several
        // children the first is taken after the report; with none the root is null.
        if (file.Name != "part") return (file, []);
        if (file.Children.Count != 1) templates.Report(file.Place, "a part should hold exactly one object");
        return (file.Children.FirstOrDefault(), file.Values.ToDictionary(value => value.Name));
    }

    /// <summary>
    /// A repeat or slot as the outermost element may give several objects, of which only the first
    /// is kept, or none, which gives null.
    /// </summary>
    private Markup? ExpandOne(Markup element, PartScope scope)
    {
        var expanded = new List<Markup>(1);
        Expand(element, scope, expanded);
        return expanded.FirstOrDefault();
    }

    private void Expand(Markup element, PartScope scope, List<Markup> into)
    {
        switch (element.Name)
        {
            // Content was already expanded in the user's scope, so it goes in as it is. Without
            // any, the slot's own children serve as the default.
            case "slot" when scope.Content.Count > 0: into.AddRange(scope.Content); break;
            case "slot": ExpandAll(element.Children, scope, into); break;
            case "repeat": Repeat(element, scope, into); break;
            case "use": into.Add(Use(element, scope)); break;
            default: into.Add(Copy(element, scope)); break;
        }
    }

    private void ExpandAll(List<Markup> elements, PartScope scope, List<Markup> into)
    {
        foreach (var element in elements) Expand(element, scope, into);
    }

    private void Repeat(Markup element, PartScope scope, List<Markup> into)
    {
        var filled = Head(element, scope);
        if (!int.TryParse(filled["times"], CultureInfo.InvariantCulture, out var times) || times < 0)
        {
            templates.Report(element.Place, "repeat should say how often: times=\"7\"");
            return;
        }

        // Counting starts at 1 unless from says otherwise: times="3" from="5" fills in 5, 6 and 7.
        // Zero times gives nothing.
        var first = int.TryParse(filled["from"], CultureInfo.InvariantCulture, out var from) ? from : 1;
        for (var number = first; number < first + times; number++)
        {
            ExpandAll(element.Children, scope.With(filled["as"] ?? "n", number.ToString(CultureInfo.InvariantCulture)), into);
        }
    }

    private Markup Use(Markup use, PartScope scope)
    {
        var wishes = Head(use, scope);
        var name = wishes["part"] ?? "";
        // A name with a slash is a whole path; "Box" becomes "prefab/Parts/Box".
        var path = name.Contains('/') ? name : PartFolder + name;
        // Otherwise the part's name would be laid on the object as an override.
        wishes.Values.RemoveAll(value => value.Name == "part");
        // The test for an open path comes first, so a part that is being expanded is not opened
        // again.
        if (open.Contains(path) || templates.Open(path) is not { } file || Unwrap(file) is not ({ } root, var texts))
        {
            return UseOther(use, wishes, name, path, scope);
        }

        // Attributes named like a placeholder fill it, and the rest stay as overrides of the
        // part's root. If a part declares label="OK", then label="Go" width="80" fills label and
        // overrides width. Unwrap makes a new dictionary each time, so the file's defaults are not
        // changed.
        foreach (var value in wishes.Values)
        {
            if (texts.ContainsKey(value.Name)) texts[value.Name] = value;
        }

        wishes.Values.RemoveAll(value => texts.ContainsKey(value.Name));

        open.Push(path);
        var inside = new PartScope(texts, ContentOf(use, scope));
        var whole = ExpandOne(root, inside) ?? new Markup("panel", root.Place);
        open.Pop();
        return Join(whole, inside, wishes, use, scope);
    }

    // Models come from files of their own kind; a part that is missing leaves an empty object in its place.
    private Markup UseOther(Markup use, Markup wishes, string name, string path, PartScope scope)
    {
        var isModel = !open.Contains(path) && templates.HasObject(path);
        var whole = new Markup(isModel ? "object" : "panel", use.Place);
        if (isModel)
        {
            // TemplateBuilder loads the model from this attribute.
            whole.Values.Add(new MarkupValue("from", path, use.Place));
        }
        else
        {
            templates.Report(use.Place, open.Contains(path) ? $"the part \"{name}\" uses itself" : $"there is no part \"{name}\"");
            // The empty panel has no use for the part's placeholders, and TemplateBuilder would
            // report each of them again as an unknown attribute.
            wishes.Values.RemoveAll(value => value.Name != "id" && !ObjectPlacer.Knows(value.Name));
        }

        return Join(whole, new PartScope(new Dictionary<string, MarkupValue>(), ContentOf(use, scope)), wishes, use, scope);
    }

    private Markup Copy(Markup element, PartScope scope)
    {
        var copy = Head(element, scope);
        if (element.IsComponent) return CopyInner(element, copy, scope);

        // Some kinds bring inner objects. These are treated like a part: the element's children
        // become the content for their slot, and its attributes the overrides.
        var inner = ObjectKinds.Find(element.Name)?.Children.FindAll(child => !child.IsComponent) ?? [];
        if (inner.Count == 0) return FillIn(copy, element.Children, scope);

        var inside = new PartScope(new Dictionary<string, MarkupValue>(), ContentOf(element, scope));
        return Join(FillIn(new Markup(element.Name, element.Place), inner, inside), inside, copy, element, scope);
    }

    /// <summary>
    /// Below a component only placeholders are filled; use, repeat and slot are not expanded there.
    /// </summary>
    private Markup CopyInner(Markup element, Markup copy, PartScope scope)
    {
        foreach (var child in element.Children)
        {
            copy.Children.Add(CopyInner(child, Head(child, scope), scope));
        }

        return copy;
    }

    private Markup FillIn(Markup copy, List<Markup> children, PartScope scope)
    {
        foreach (var child in children)
        {
            // Noted for Join, which has to know where later children belong.
            if (child.Name == "slot") scope.SlotParent = copy;
            if (child.Name == "set") templates.Report(child.Place, "set belongs into a use");
            else Expand(child, scope, copy.Children);
        }

        return copy;
    }

    private List<Markup> ContentOf(Markup user, PartScope scope)
    {
        var content = new List<Markup>();
        foreach (var child in user.Children)
        {
            // Components and sets are left to Join, which applies them to the finished object.
            if (!child.IsComponent && child.Name != "set") Expand(child, scope, content);
        }

        return content;
    }

    /// <summary>Applies the overrides of the using template to a part or to a kind's inner objects.</summary>
    private Markup Join(Markup whole, PartScope inside, Markup wishes, Markup user, PartScope outside)
    {
        // Children that are added later go where the slot was. Without a slot the content has not
        // been placed yet, so it is appended here.
        if (inside.SlotParent is { } parent) whole.Host = parent.Host;
        else whole.Host.Children.AddRange(inside.Content);
        // A slot handed on to this use was expanded by ContentOf, which notes no parent, so the
        // outer scope learns it here.
        if (user.Children.Exists(child => child.Name == "slot")) outside.SlotParent = whole.Host;

        wishes.Children.AddRange(user.Children.Where(child => child.IsComponent).Select(child => Copy(child, outside)));
        MarkupLayers.Lay(whole, wishes);
        // Sets come after the overrides and can also reach objects that came in as content.
        foreach (var change in user.Children.Where(child => child.Name == "set"))
        {
            Change(whole, FillIn(Head(change, outside), change.Children, outside));
        }

        return whole;
    }

    /// <summary>
    /// Copies name, place and filled attributes but no children; callers add those in their own
    /// way.
    /// </summary>
    private Markup Head(Markup element, PartScope scope)
    {
        var head = new Markup(element.Name, element.Place);
        scope.FillValues(element, head);
        if (PartScope.FindOpen(head) is { } open) templates.Report(element.Place, $"{element}: nothing says what {open} is");
        return head;
    }

    private void Change(Markup whole, Markup change)
    {
        if (change["id"] is not { } id || FindDeep(whole, id) is not { } target)
        {
            templates.Report(change.Place, $"set id=\"{change["id"]}\" should be the id of an object in {whole}");
            return;
        }

        // The id only served to find the target and may be a path, so it must not be laid over the
        // target's own id.
        change.Values.RemoveAll(value => value.Name == "id");
        MarkupLayers.Lay(target, change);
    }

    /// <summary>The nearest element of that id, or of a path such as "Info/Label".</summary>
    private static Markup? FindDeep(Markup above, string path)
    {
        var slash = path.IndexOf('/');
        var id = slash < 0 ? path : path[..slash];
        var level = above.Children.FindAll(child => !child.IsComponent);
        // Searches level by level below the start, which is not tested itself. For "Info/Label" it
        // takes the nearest Info, then the nearest Label at any depth below that, and does not go
        // back to try another Info.
        while (level.Count > 0)
        {
            if (level.Find(element => element["id"] == id) is { } found) return slash < 0 ? found : FindDeep(found, path[(slash + 1)..]);
            level = [.. level.SelectMany(element => element.Children.Where(child => !child.IsComponent))];
        }

        return null;
    }
}
