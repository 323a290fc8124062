using System.Reflection;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Writes the lines of code that find the named parts of a panel. They come into the log of a debug run.</summary>
public static class ControlPathTool
{
    /// <summary>Looks for a part for each field of the panel, and says which fields have none.</summary>
    public static void Compose<T>(SceneObject root, string className)
    {
        var objects = U2Utils.CollectAllGameObjects(root);
        U2Utils.DebugWarning("所有子控件个数:" + objects.Count);
        var found = new Dictionary<string, SceneObject>();
        foreach (var field in typeof(T)
            .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (objects.TryGetValue(field.Name, out var part)) found[field.Name] = part;
            if (part != null) U2Utils.DebugWarning("找到成员变量: " + field.Name);
            else U2Utils.DebugError("没有被添加的成员变量: " + field.Name);
        }

        Compose(found, className);
    }

    public static void Compose(Dictionary<string, SceneObject> controls, string className)
    {
        var lines = new StringBuilder("\n");
        foreach (var (member, control) in controls)
        {
            var path = new List<string>();
            AddPath(control, className, path);
            lines.Append($"{member} = Owner.FindChild(\"{string.Join('/', Enumerable.Reverse(path))}\");\n");
        }

        U2Utils.DebugError("控件全路径: " + lines);
    }

    /// <summary>Adds the control's name and those above it, up to the panel, whose name holds that of its class.</summary>
    public static void AddPath(SceneObject control, string className, List<string> path)
    {
        path.Add(control.Name);
        for (var at = control.Parent; at != null && !at.Name.Contains(className, StringComparison.Ordinal); at = at.Parent)
            path.Add(at.Name);
    }
}
