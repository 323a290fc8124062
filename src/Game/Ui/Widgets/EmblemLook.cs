using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>How a <see cref="DialogEmblem"/> looks and sounds with the texts of <see cref="EmblemTable"/> that name it.</summary>
[Data]
public sealed class EmblemLook
{
    public string Name = "";
    public Sprite? Icon;
    public Color Color;
    public string Sound = "";
}
