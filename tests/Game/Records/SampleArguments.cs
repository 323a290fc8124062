using System.Globalization;
using System.Reflection;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Records;

/// <summary>Arguments by which a record shows where each of them goes: texts are their own names, and no number comes twice.</summary>
internal static class SampleArguments
{
    /// <summary>They name what there is in the game, and no way to treat it.</summary>
    private static readonly Type[] contents = [typeof(Kit), typeof(PuzzleName), typeof(PayProductEnum), typeof(InterstitialScene)];

    /// <summary>What a kit may answer, by the names that stand in the record.</summary>
    private static readonly Dictionary<string, string> answers = new()
    {
        ["1"] = "1",
        ["true"] = "true",
        ["false"] = "false",
        ["answer"] =
            """{"status":"1","code":"0","value":"account","message":"words","result":[{"productId":"sold","expires":"4102488000000"}]}""",
    };

    /// <summary>The usual ones, then those with which a method may do something else.</summary>
    /// <param name="method">The method to be called.</param>
    /// <param name="agrees">What is given for yes or no.</param>
    public static IEnumerable<(string Name, object?[] Arguments)> Of(MethodInfo method, bool agrees)
    {
        var parameters = method.GetParameters();
        var usual = parameters.Select((parameter, i) => parameter.ParameterType == typeof(bool)
            ? agrees
            : Make(parameter.ParameterType, parameter.Name!, i + 1)).ToArray();
        yield return ("", usual);
        if (parameters.Length == 0) yield break;
        foreach (var (name, first) in OthersFor(parameters[0].ParameterType, IsMessage(method)))
            yield return ($" {name}", [first, .. usual[1..]]);
    }

    /// <summary>Whether a kit may send it an answer. Those about ads only name a unit, as ids name something.</summary>
    private static bool IsMessage(MethodInfo method) =>
        method.GetParameters() is [{ Name: not "id" }] && !method.DeclaringType!.IsAssignableTo(typeof(AdWrapper));

    private static IEnumerable<(string Name, object First)> OthersFor(Type type, bool isMessage)
    {
        if (type == typeof(string) && isMessage) return answers.Select(answer => (answer.Key, (object)answer.Value));
        if (contents.Contains(type)) return [];
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Distinct().Select(value => ($"{value}", value));
        if (type != typeof(AdEvent)) return [];
        return
            from format in Enum.GetValues<AdsStyles>()
            from step in Enum.GetValues<AdStep>()
            select ($"{format} {step}", (object)new AdEvent(format, step, "unit") { ShouldReward = step == AdStep.Rewarded });
    }

    private static object? Make(Type type, string name, int number)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return name;
        if (type == typeof(bool)) return true;
        if (type.IsEnum) return Enum.ToObject(type, number);
        if (type.IsPrimitive) return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 1);
        if (type == typeof(Action<int, string>)) return (int _, string _) => { };
        if (type.IsInterface || type.IsAbstract || type.IsAssignableTo(typeof(Delegate))) return null;
        return Fill(Create(type, number), number);
    }

    private static object Create(Type type, int number)
    {
        var constructor = type.GetConstructors().Where(each => !IsCopy(each, type)).MaxBy(each => each.GetParameters().Length);
        if (constructor is null) return Activator.CreateInstance(type)!;
        var parts = constructor.GetParameters();
        return constructor.Invoke([.. parts.Select((part, i) => Make(part.ParameterType, part.Name!, (number * 10) + i))]);
    }

    private static bool IsCopy(ConstructorInfo constructor, Type type) =>
        constructor.GetParameters() is [{ ParameterType: var only }] && (only == type || only.IsPrimitive || only.IsInterface);

    /// <summary>For records whose values are set one by one.</summary>
    private static object Fill(object record, int number)
    {
        var type = record.GetType();
        if (type.Assembly != typeof(AdEvent).Assembly || type.GetConstructor([]) is null) return record;
        foreach (var (i, property) in type.GetProperties().Where(part => part.CanWrite && part.GetIndexParameters() is []).Index())
            property.SetValue(record, Make(property.PropertyType, property.Name, (number * 10) + i));
        return record;
    }
}
