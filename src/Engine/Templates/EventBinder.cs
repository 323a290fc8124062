/*
 * Connects a signal to component methods, one for each call in an attribute's text. FindTarget
 * starts at the control and climbs to the root, so the nearest component with the method wins. An
 * argument in brackets is converted to the first type of the method that can read it. A call that
 * fails is skipped, and the others are still bound.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>Binds what a control reports to the method that a template names: "OnYes", "OnStar(3)" or "Shop.OnBuy".</summary>
/// <param name="isPart">The methods of a part may stand in the templates that use it.</param>
internal sealed partial class EventBinder(Templates templates, bool isPart)
{
    public void Bind(SignalBase signal, MarkupValue value, SceneObject control)
    {
        // The split comes before the parsing, so an argument cannot contain a semicolon:
        // "OnSay(a;b)" becomes two pieces, and neither is a valid call.
        foreach (var call in value.Text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (Call().Match(call) is not { Success: true } parts)
            {
                templates.Report(value.Place, $"{value.Name}=\"{call}\" should be a method, such as OnYes or OnStar(3)");
                continue;
            }

            // "Shop.OnBuy(3)" gives "Shop", "OnBuy" and the argument "3". Without a type the group
            // is empty, which FindTarget takes as any component.
            var (type, method) = (parts.Groups["type"].Value, parts.Groups["method"].Value);
            var target = FindTarget(control, type, method);
            if (target is null)
            {
                var way = $"from {control.Name} up to {RootOf(control).Name}";
                if (!isPart) templates.Report(value.Place, $"{value.Name}=\"{call}\": no component {way} has this method");
            }
            else if (!parts.Groups["argument"].Success) signal.Bind(target, method);
            else if (ReadArgument(target, method, parts.Groups["argument"].Value) is { } argument) signal.Bind(target, method, argument);
            else templates.Report(value.Place, $"{value.Name}=\"{call}\": {target.GetType().Name}.{method} does not take this");
        }
    }

    private static Component? FindTarget(SceneObject control, string type, string method)
    {
        for (var at = control; at is not null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (type.Length > 0 && component.GetType().Name != type) continue;
                if (MethodTable.Has(component.GetType(), method)) return component;
            }
        }

        return null;
    }

    private static SceneObject RootOf(SceneObject item) => item.Parent is { } parent ? RootOf(parent) : item;

    private object? ReadArgument(Component target, string method, string text)
    {
        foreach (var type in MethodTable.ArgumentsOf(target.GetType(), method))
        {
            // A parameter of type object says nothing about the wanted type, so the text itself
            // decides.
            if (type == typeof(object)) return Guess(text);
            if (type is not null && templates.Reader.TryRead(type, text, out var value)) return value;
        }

        return null;
    }

    private static object Guess(string text)
    {
        // Whole numbers go first because a float would accept them too: "3" becomes an int, "3.5"
        // a float, "true" a bool, and anything else stays text.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var whole)) return whole;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var number)) return number;
        return bool.TryParse(text, out var flag) ? flag : text;
    }

    [GeneratedRegex(@"^((?<type>\w+)\.)?(?<method>\w+)(\((?<argument>.*)\))?$", RegexOptions.ExplicitCapture)]
    private static partial Regex Call();
}
