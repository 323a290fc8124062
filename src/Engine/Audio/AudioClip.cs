namespace Brenvale.Engine;

/// <summary>A piece of sound that sources can play.</summary>
public sealed class AudioClip : EngineObject;
