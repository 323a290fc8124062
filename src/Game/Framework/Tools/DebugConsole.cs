/*
 * Builds a page of rows by reflection over the objects that Open gets. List adds a heading for
 * each object, a text field for each property with a public setter and a button for each method
 * without parameters. What is typed into a field goes through TrySet and Parse into the property,
 * so the rows act on the very objects handed in.
 */
using System.Globalization;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The page of a debug run on which developers change settings and start actions by hand.</summary>
public sealed class DebugConsole : Component
{
    private const string Template = "prefab/Tools/DebugConsole";
    /// <summary>
    /// DeclaredOnly leaves out inherited members; without it, GetType of every object would get a
    /// button.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    public SceneObject? Page;
    public SceneObject? HeadingRow;
    public SceneObject? SettingRow;
    public SceneObject? ActionRow;

    /// <summary>Does nothing outside a debug run.</summary>
    public static void Open(params IEnumerable<object> sections)
    {
        // Asks for the debug run first, so that the template is not even loaded in another one.
        if (!App.Current.Options.Debug || Resources.Load<SceneObject>(Template) is not { } template) return;
        var console = template.Copy();
        console.IsKept = true;
        foreach (var options in sections) console.Get<DebugConsole>()!.List(options);
    }

    public void Toggle() => Page!.SetActive(!Page.ActiveSelf);

    private static SceneObject AddRow(SceneObject sample, string name)
    {
        var row = sample.Copy(sample.Parent);
        row.Name = name;
        row.FindDeep("Label")!.Get<Text>()!.Text = name;
        row.SetActive(true);
        return row;
    }

    private void List(object options)
    {
        AddRow(HeadingRow!, options.GetType().Name);
        foreach (var setting in options.GetType().GetProperties(Own))
        {
            if (setting.SetMethod is { IsPublic: true }) AddSetting(options, setting);
        }

        foreach (var action in options.GetType().GetMethods(Own))
        {
            // Getters are methods without parameters too; being special names, they get no button.
            if (action.IsSpecialName || action.GetParameters().Length > 0) continue;
            AddRow(ActionRow!, action.Name).Get<Button>()!.Clicked.Add(() => action.Invoke(options, null));
        }
    }

    private void AddSetting(object options, PropertyInfo setting)
    {
        var field = AddRow(SettingRow!, setting.Name).GetBelow<InputField>(withInactive: true)!;
        field.IsWhole = setting.PropertyType == typeof(int);
        field.Text = TextOf(setting.GetValue(options));
        field.Ended.Add(text =>
        {
            TrySet(options, setting, text);
            // Reads the property back after success and failure alike: if "abc" is typed where an
            // int holds 5, the field shows 5 again.
            field.Text = TextOf(setting.GetValue(options));
        });
    }

    private static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static void TrySet(object options, PropertyInfo setting, string text)
    {
        try
        {
            // For an int, "abc" ends in a FormatException and "99999999999" in an
            // OverflowException; both leave the property as it was.
            setting.SetValue(options, Parse(text, setting.PropertyType));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warning($"{setting.Name}: {error.Message}");
        }
    }

    /// <summary>Reads the value of a setting; throws a <see cref="FormatException"/> that says what is wrong.</summary>
    public static object Parse(string text, Type type)
    {
        if (!type.IsEnum) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // TryParse also takes numbers, so "99" would pass for an enum without such a value;
        // IsDefined refuses it.
        return Enum.TryParse(type, text, ignoreCase: true, out var value) && Enum.IsDefined(type, value)
            ? value
            : throw new FormatException($"Write one of {string.Join(", ", Enum.GetNames(type))}.");
    }
}
