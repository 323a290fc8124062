using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>A figure of both sides; an arrow marks where the player was weaker.</summary>
public sealed class ArenaDetailRow : Component
{
    public Text Caption = null!;
    public Text Mine = null!;
    public Text Others = null!;
    public SceneObject DownArrow = null!;

    internal void Show(ArenaDetailLine line, MatchScoreData mine, MatchScoreData others)
    {
        Caption.Text = Texts.Get(line.Caption).TrimEnd(' ', ':');
        (Mine.Text, Others.Text) = (line.Text(mine), line.Text(others));
        DownArrow.SetActive(line.Value is { } value && value(mine) < value(others));
    }
}
