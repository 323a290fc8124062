namespace Brenvale.Game.Framework;

/// <summary>A scene to load or to unload, and what to call meanwhile.</summary>
internal sealed record SceneTask(
    string Name,
    bool IsUnload,
    bool IsAdditive,
    Action<string>? OnComplete,
    Action<string, float>? OnProgress,
    Action<string>? OnBegin);
