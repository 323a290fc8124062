using System.Diagnostics.Tracing;
using System.Reflection;

namespace Brenvale.Benchmarks.Frames;

/// <summary>Collects the generic methods that the runtime compiles, as no library contains them for the types they are used with.</summary>
internal sealed class CompiledMethods : EventListener
{
    private const string Runtime = "Microsoft-Windows-DotNETRuntime";
    private const EventKeywords Compiling = (EventKeywords)0x10;

    // The parts of an event's flags: whether the method is generic, and why it was compiled. Later a method is only optimised.
    private const uint GenericFlag = 1 << 1;
    private const uint ReasonFlags = 7 << 7;
    private const uint FirstCall = 3 << 7;

    private readonly HashSet<MethodBase> methods = [];

    /// <summary>Without those of this program.</summary>
    public List<MethodBase> ToList()
    {
        lock (methods) return [.. methods.Where(method => !TypesOf(method).Any(type => type.Assembly == GetType().Assembly))];
    }

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name == Runtime) EnableEvents(source, EventLevel.Verbose, Compiling);
    }

    protected override void OnEventWritten(EventWrittenEventArgs written)
    {
        if (written.EventName?.StartsWith("MethodLoadVerbose", StringComparison.Ordinal) != true) return;
        var flags = Read<uint>(written, "MethodFlags");
        if ((flags & GenericFlag) == 0 || (flags & ReasonFlags) != FirstCall) return;
        if (Find((nint)Read<ulong>(written, "MethodID"), Read<string>(written, "MethodNamespace")) is not { } method) return;
        lock (methods) methods.Add(method);
    }

    private static T Read<T>(EventWrittenEventArgs written, string name) => (T)written.Payload![written.PayloadNames!.IndexOf(name)]!;

    private static MethodBase? Find(nint id, string typeName)
    {
        var handle = RuntimeMethodHandle.FromIntPtr(id);
        try
        {
            if (!typeName.Contains('[')) return WithObjects(MethodBase.GetMethodFromHandle(handle));
            var type = Type.GetType(typeName.Replace("System.__Canon", "System.Object"), _ => null, FindType);
            return type is null ? null : WithObjects(MethodBase.GetMethodFromHandle(handle, type.TypeHandle));
        }
        catch (ArgumentException)
        {
            // Another library has a type of the same name, or the method doesn't take any object.
            return null;
        }
    }

    private static Type? FindType(Assembly? assembly, string name, bool ignoresCase) =>
        AppDomain.CurrentDomain.GetAssemblies().Select(loaded => loaded.GetType(name)).FirstOrDefault(type => type is not null);

    /// <summary>All classes share their code. The runtime names them by an inner one, which the precompiler does not know.</summary>
    private static MethodBase? WithObjects(MethodBase? method) => method is MethodInfo { IsGenericMethod: true } generic
        ? generic.GetGenericMethodDefinition().MakeGenericMethod([.. generic.GetGenericArguments().Select(WithObjects)])
        : method;

    private static Type WithObjects(Type type)
    {
        if (type.FullName == "System.__Canon") return typeof(object);
        if (!type.IsConstructedGenericType) return type;
        return type.GetGenericTypeDefinition().MakeGenericType([.. type.GetGenericArguments().Select(WithObjects)]);
    }

    private static IEnumerable<Type> TypesOf(MethodBase method)
    {
        var types = method.IsGenericMethod ? method.GetGenericArguments().Append(method.DeclaringType!) : [method.DeclaringType!];
        return types.SelectMany(WithArguments);
    }

    private static IEnumerable<Type> WithArguments(Type type) => type.GetGenericArguments().SelectMany(WithArguments).Append(type);
}
