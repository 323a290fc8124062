using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>Calls the public methods of a class with made-up arguments, and tells what each brings about.</summary>
/// <param name="agrees">What is given for yes or no.</param>
internal abstract class CallWalk(bool agrees) : IDisposable
{
    /// <summary>Of longer texts, the records tell the beginning.</summary>
    public const int LongestText = 500;

    private const string Nothing = "nothing";
    protected const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static;

    private readonly Dictionary<string, string> lines = [];

    /// <summary>For the lines of calls with other arguments than usual: whether a text tells no more than that of the usual call.</summary>
    private readonly Dictionary<string, Predicate<string>> unusual = [];

    /// <summary>What the current call has brought about.</summary>
    protected List<string> Notes { get; } = [];

    protected abstract App App { get; }

    public abstract void Dispose();

    /// <summary>What came of the calls from which something came. Those with unusual arguments must show something new.</summary>
    public Dictionary<string, string> ReadLines()
    {
        foreach (var (step, name, text) in StepLog.Read(App).Where(line => lines.ContainsKey(line.Step)))
            lines[step] = lines[step] == Nothing ? $"{name} {text}" : $"{lines[step]}; {name} {text}";
        return lines.Where(line => line.Value != Nothing && !unusual.GetValueOrDefault(line.Key, _ => false)(line.Value)).ToDictionary();
    }

    protected static object? InstanceOf(Type type) =>
        type.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)?.GetValue(null);

    protected abstract IEnumerable<MethodInfo> MethodsOf(Type type);

    /// <summary>Lets a call end, and notes what else has come of it.</summary>
    protected abstract void Finish();

    protected void ListenTo(Type type)
    {
        foreach (var signal in type.GetProperties(Public | BindingFlags.FlattenHierarchy))
        {
            if (!signal.PropertyType.IsAssignableTo(typeof(SignalBase))) continue;
            var owner = signal.GetMethod!.IsStatic ? null : InstanceOf(type);
            SignalListener.Listen((SignalBase)signal.GetValue(owner)!, signal.Name, Notes.Add);
        }
    }

    /// <param name="type">Whose methods are called.</param>
    /// <param name="instance">The object that has them, if they aren't static.</param>
    protected void CallAll(Type type, object? instance)
    {
        foreach (var method in MethodsOf(type))
        {
            var samples = SampleArguments.Of(method, agrees).ToList();
            var line = $"{type.Name}.{method.Name}";
            if (lines.ContainsKey(line)) line += $"/{samples[0].Arguments.Length}";
            foreach (var (name, arguments) in samples)
            {
                if (name != "") unusual[line + name] = text => IsSame(text, arguments[0]!, lines[line], samples[0].Arguments[0]!);
                Note(line + name, () => method.Invoke(instance, arguments));
            }
        }
    }

    protected void Note(string line, Func<object?> call)
    {
        StepLog.Begin(App, line);
        var (logged, panels) = (App.Log.Lines.Count, UIManager.Instance.OpenStates.ToList());
        try
        {
            if (call() is IConvertible answer) Notes.Add(FormattableString.Invariant($"answers {answer}"));
        }
        catch (TargetInvocationException failure)
        {
            Notes.Add($"fails with {failure.InnerException!.GetType().Name}");
        }

        Finish();
        Notes.AddRange(UIManager.Instance.OpenStates.Except(panels).Select(panel => $"opens {panel}"));
        var errors = App.Log.Lines.Skip(logged).Where(entry => entry.Level == LogLevel.Error);
        Notes.AddRange(errors.Select(entry => $"logs {entry.Text.Split('\n')[0]}"));
        lines[line] = string.Join("; ", Notes.DefaultIfEmpty(Nothing));
        Notes.Clear();
        UIManager.Instance.HideAllUI();
    }

    private static bool IsSame(string text, object argument, string usualText, object usualArgument)
    {
        var (own, usual) = (SignalListener.Describe(argument), SignalListener.Describe(usualArgument));
        return text.Replace(own, usual, StringComparison.Ordinal) == usualText
            || (argument is Enum && text.Replace($"={argument:D}&", $"={usualArgument:D}&", StringComparison.Ordinal) == usualText);
    }
}
