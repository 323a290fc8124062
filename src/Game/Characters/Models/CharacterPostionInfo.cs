using System.Numerics;

namespace Brenvale.Game.Characters;

/// <summary>Where a character or its pet stands.</summary>
public sealed record CharacterPostionInfo(Vector3 postion, Quaternion rotation, Vector3 scale);
