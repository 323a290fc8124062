using System.Text.Json.Nodes;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A record that reads and writes itself as JSON.</summary>
public abstract class BaseJsonData
{
    private static readonly AppLocal<bool> isDirty = new();

    /// <summary>True when any record was changed since the flag was last read.</summary>
    public static bool Dirty
    {
        get => isDirty.Value;
        set => isDirty.Value = value;
    }

    /// <summary>Takes over the fields; false when they can't be read.</summary>
    public virtual bool InitWithJson(JsonNode data) => true;

    public virtual JsonNode GetJsonData() => new JsonObject();
}
