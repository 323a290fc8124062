/*
 * Adds a word to Shared for each lifecycle callback, so that tests can compare their order through
 * Lines.
 */
namespace Brenvale.Engine.Tests.Scene;

/// <summary>Writes down its callbacks in their order.</summary>
public sealed class Diary : Component
{
    public List<string> Shared = [];
    /// <summary>
    /// Read only when OnStart runs, so a word set after creation still counts: "!" gives
    /// "started!".
    /// </summary>
    public string Word = "";
    public SceneObject? Friend;

    public string Lines => string.Join(' ', Shared);

    public void Note(string text) => Shared.Add(text);

    public void Ring() => Shared.Add("ring");

    protected override void OnCreated() => Shared.Add("created");

    protected override void OnEnabled() => Shared.Add("enabled");

    protected override void OnStart() => Shared.Add("started" + Word);

    protected override void OnDisabled() => Shared.Add("disabled");

    protected override void OnDestroyed() => Shared.Add("destroyed");
}
