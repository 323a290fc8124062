using System.Text.Json.Nodes;

namespace Brenvale.Game.Framework;

/// <summary>A record that reads and writes itself as JSON.</summary>
public abstract class BaseJsonData
{
    /// <summary>Takes over the fields; false when they can't be read.</summary>
    public virtual bool InitWithJson(JsonNode data) => true;

    public virtual JsonNode GetJsonData() => new JsonObject();
}
