/*
 * Fills the character list up to a fixed size, opens the gallery and yields two figures: the bytes
 * of a frame that scrolls within a row, and the time of one that jumps to the next row. The game
 * lives until the caller has finished enumerating.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Limits;

/// <summary>Scrolling a gallery of many characters.</summary>
internal static class CharacterGallery
{
    private const int Characters = 170;

    public static IEnumerable<Figure> Figures()
    {
        using var game = new MeasuredGame(PlayerStage.FirstCity);
        var all = CharacterDataManager.Instance.AllCharacterDatas;
        // The list grows while it is read: with 50 characters, i runs from 0 to 119 and from 50 on
        // reads the copies. It needs at least one character to start from.
        for (var i = 0; all.Count < Characters; i++) all.Add(new CharacterData(all[i].MetaData));
        UIManager.Instance.ShowCharactersPanelByEnterType();
        game.Settle();

        var (list, row) = (game.App.World.FindComponent<CharactorsPanel>()!.Cards, 0);
        yield return new($"Gallery of {Characters}: steady scrolling frame", game.ScrollingBytes(list), "bytes", 0);
        var newRow = Measure.Median(41, () => game.FrameWith(() => list.Offset = list.TopOf(++row)));
        yield return new($"Gallery of {Characters}: frame with a new row", newRow, "ms");
    }
}
