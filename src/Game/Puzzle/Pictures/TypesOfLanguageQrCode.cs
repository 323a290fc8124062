using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The logo that pictures are stamped with in one language.</summary>
[Data]
public sealed class TypesOfLanguageQrCode
{
    /// <summary>The name of a language, or "Default".</summary>
    public string Name = "";

    public Texture? Text;
}
