/*
 * Writes a player's power and its parts into one text, a line for each, and hides itself on the
 * next press. ArenaPlayerInfoController calls Fill with each new player and activates the box
 * separately, on a tap.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What a player's building power is made of. It stays until the next touch.</summary>
public sealed class ArenaPowerBox : Component
{
    public Text Parts = null!;

    public void Fill(ArenaBaseData data)
    {
        List<string> lines =
        [
            Texts.Labelled(TextId.ArenaPower, data.totalBuildPower),
            Texts.Labelled(TextId.ArenaModelPower, data.buildPowerModeScore),
            Texts.Labelled(TextId.ArenaCharacterPower, data.buildPowerCharScore),
            Texts.Labelled(TextId.ArenaTagBonus, Percent(data.titleAddRate)),
            Texts.Labelled(TextId.GardenBonus, Percent(data.treeAddRate)),
            Texts.Labelled(TextId.ArenaStarRoad, Percent(data.astrologyAddRate)),
        ];
        // The collection's line is added only above 0, while the other lines appear even when
        // their value is 0.
        if (data.buffAddRate > 0)
            lines.Add(Texts.Labelled(TextId.ArenaCollection, CharacterUi.Percent(data.buffAddRate)));
        Parts.Text = string.Join('\n', lines);
    }

    /// <summary>"12.5%" for 0.125.</summary>
    internal static string Percent(double rate) => Texts.Percent(Math.Round(rate * 100, 2));

    protected override void OnFrame()
    {
        // Only the owner is switched off; the text remains for the next opening.
        if (InputState.Current.IsDown()) Owner.SetActive(false);
    }
}
