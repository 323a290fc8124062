using System.Collections.Immutable;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Finds the managers of activities, so that a new one edits no list.</summary>
internal static class ActivityManagers
{
    /// <summary>The static Instance of every class of the game that is a <typeparamref name="T"/>.</summary>
    public static List<T> All<T>() => [.. Known<T>.Instances.Select(instance => instance.GetValue(null)).OfType<T>()];

    /// <summary>The same, the one that answers for a kit before the others first.</summary>
    public static IEnumerable<T> InOrder<T>()
        where T : IKitPlace => All<T>().OrderBy(activity => activity.KitPlace);

    /// <summary>Logs a failure of one activity, which must not stop the others.</summary>
    public static void Guard(object subject, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Error($"The activity {subject} failed: {error}");
        }
    }

    private static class Known<T>
    {
        public static readonly ImmutableArray<PropertyInfo> Instances =
        [
            .. typeof(ActivityManagers).Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
                .Select(type => type.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy))
                .OfType<PropertyInfo>(),
        ];
    }
}
