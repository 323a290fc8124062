using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Loads the models of characters.</summary>
[Pending("characters")]
public sealed class CharacterLoadManager : InnerSingleton<CharacterLoadManager>
{
    public void Init()
    {
    }
}
