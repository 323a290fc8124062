using System.Text;
using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's own key-value store, as the device last uploaded it.</summary>
internal sealed class CloudSave(Database data, int userId)
{
    /// <summary>True until the first key is stored.</summary>
    public bool IsEmpty => data.Value<int>($"SELECT EXISTS (SELECT 1 FROM saves WHERE user_id = {userId})") == 0;

    public bool IsOverQuota => data.Value<int>($"""
        SELECT count(*) > {NetLimits.SaveKeys} OR total(octet_length(key) + octet_length(value)) > {NetLimits.SaveBytes}
        FROM saves WHERE user_id = {userId}
        """) == 1;

    /// <summary>The text of a key; null when the save lacks it.</summary>
    public string? this[string key] => data.Value<string>($"SELECT value FROM saves WHERE user_id = {userId} AND key = {key}");

    /// <summary>Carries out changes in their order.</summary>
    public void Apply(IEnumerable<SaveChange> changes)
    {
        foreach (var (key, value) in changes)
        {
            if (value is null)
                data.Change($"DELETE FROM saves WHERE user_id = {userId} AND key = {key}");
            else
                data.Change($"""
                    INSERT INTO saves (user_id, key, value) VALUES ({userId}, {key}, {value})
                    ON CONFLICT DO UPDATE SET value = excluded.value
                    """);
        }
    }

    /// <summary>Sets many keys at once.</summary>
    public void Fill(Dictionary<string, string> values)
    {
        var json = JsonSerializer.Serialize(values);
        data.Change($"""
            INSERT INTO saves (user_id, key, value) SELECT {userId}, key, value FROM json_each({json}) WHERE true
            ON CONFLICT DO UPDATE SET value = excluded.value
            """);
    }

    /// <summary>The whole save as the text of a JSON object, "{}" when it is empty.</summary>
    public string ToJson()
    {
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, new JsonWriterOptions { Encoder = WireJson.Options.Encoder }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in data.Rows(
                $"SELECT key, value FROM saves WHERE user_id = {userId} ORDER BY key", row => (row.GetString(0), row.GetString(1))))
            {
                json.WriteString(key, value);
            }
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }
}
