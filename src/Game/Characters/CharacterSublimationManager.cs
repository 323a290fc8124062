using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Links levels to their characters.</summary>
public sealed class CharacterSublimationManager : InnerSingleton<CharacterSublimationManager>
{
    [Pending("characters")]
    public CharacterSublimationData characterSublimationData { get; } = new();
}
