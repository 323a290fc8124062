using System.Numerics;
using System.Text.Json.Serialization;

namespace Brenvale.Game.Characters;

/// <summary>Where a character or its pet stands.</summary>
public sealed record CharacterPositionInfo([property: JsonPropertyName("postion")] Vector3 Position, Quaternion Rotation, Vector3 Scale);
