using System.Collections.Frozen;

namespace Brenvale.Game.Ui;

/// <summary>The panels of all states that have one, from <c>content/ui/panels.csv</c>.</summary>
public static class PanelTable
{
    private static readonly FrozenDictionary<GameState, PanelInfo> Panels =
        EmbeddedTable.Rows("panels.csv").Select(Parse).ToFrozenDictionary(panel => panel.State);

    public static IReadOnlyCollection<PanelInfo> All => Panels.Values;

    /// <summary>The panel of a state; null for a state that shows none.</summary>
    public static PanelInfo? Of(GameState state) => Panels.GetValueOrDefault(state);

    private static PanelInfo Parse(string[] cells) => new(
        Enum.Parse<GameState>(cells[0]),
        cells[1],
        cells[2] == "" ? null : Enum.Parse<AdapterScreen>(cells[2]),
        cells[3] == "" ? PanelTraits.None : Enum.Parse<PanelTraits>(cells[3].Replace(' ', ',')),
        cells.Length > 4 && cells[4] != "" ? Enum.Parse<GameState>(cells[4]) : GameState.NONE,
        cells.Length > 5 ? [.. cells[5].Split(' ').Select(name => Enum.Parse<GameState>(name))] : []);
}
