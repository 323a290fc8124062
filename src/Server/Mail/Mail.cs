using System.Text.Json.Nodes;

namespace Brenvale.Server;

/// <summary>A mail to every player, as the rules hold it.</summary>
internal sealed class Mail
{
    private const int Simplified = 2;
    private const int Traditional = 3;

    public int Id { get; set; }

    /// <summary>What the game shows and grants: "messageTitle", "messageContent", "type", "items" and so on.</summary>
    public JsonObject Message { get; set; } = [];

    /// <summary>Parts of the message that read otherwise in a language, by the language's number.</summary>
    public Dictionary<int, JsonObject> Languages { get; set; } = [];

    /// <summary>The message in a language, as text.</summary>
    public string TextIn(int language)
    {
        var message = Message.DeepClone().AsObject();
        if (language == Traditional && !Languages.ContainsKey(language)) language = Simplified;
        foreach (var (name, value) in Languages.GetValueOrDefault(language) ?? []) message[name] = value?.DeepClone();
        return message.ToJsonString();
    }
}
