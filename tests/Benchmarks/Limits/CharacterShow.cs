using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Enums;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks.Limits;

/// <summary>Sliding once through all characters, so that each one is loaded and shown for the first time.</summary>
internal static class CharacterShow
{
    private const int FramesOfSlide = 40;

    private static CharacterShowManager Show => CharacterShowManager.Instance;

    public static IEnumerable<Figure> Figures()
    {
        using var game = new MeasuredGame(PlayerStage.FirstCity);
        var characters = CharacterDataManager.Instance.AllCharacterDatas.Where(data => data.IsOpen()).ToList();
        foreach (var character in characters)
        {
            CharacterDataManager.Instance.UnlockCharacterById(character.Id);
            AssetProvider.Instance.DownloadBundle(character.CharacterEnum.ToString());
        }

        game.Settle();
        Show.ShowCharacter(CharacterEnum.LILI);
        game.App.RunUntil(() => Show.IsEnterScene);
        game.Settle();
        Measure.WarmUp(game.App);

        var longest = characters.Select(_ => Slide(game)).ToList();
        yield return new($"Character slide: longest frame of {longest.Count} slides", longest.Max(), "ms", Figure.FrameMilliseconds);
        yield return new("Character slide: longest frame of the median slide", Measure.Median(longest), "ms");
    }

    /// <summary>The longest frame of one slide.</summary>
    private static double Slide(MeasuredGame game)
    {
        var before = Show.CurrentCharacter;
        var longest = game.FrameWith(Show.MoveRightCharacter);
        for (var i = 0; i < FramesOfSlide; i++)
        {
            // Work in the background gets some of the time that it has between a window's frames.
            Thread.Sleep(4);
            longest = Math.Max(longest, Measure.Milliseconds(() => game.App.Frames()));
        }

        return Show.CurrentCharacter != before ? longest : throw new InvalidOperationException($"The show stays at {before}.");
    }
}
