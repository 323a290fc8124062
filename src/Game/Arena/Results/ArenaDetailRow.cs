using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>A figure of both sides; an arrow marks where the player was weaker.</summary>
public sealed class ArenaDetailRow : Component
{
    public Text Caption = null!;
    public Text Mine = null!;
    public Text Others = null!;
    public SceneObject DownArrow = null!;

    /// <summary>The player's part of both figures.</summary>
    public Image? Share;

    internal void Show(ArenaDetailLine line, MatchScoreData mine, MatchScoreData others)
    {
        Caption.Text = Texts.Get(line.Caption).TrimEnd(' ', ':');
        (Mine.Text, Others.Text) = (line.Text(mine), line.Text(others));
        var (own, other) = (line.Value?.Invoke(mine) ?? 0, line.Value?.Invoke(others) ?? 0);
        DownArrow.SetActive(own < other);
        Share.OrNone()?.FillAmount = own + other > 0 ? (float)(own / (own + other)) : 0.5f;
    }
}
