using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Draws;

/// <summary>How far a prize has brought the levels of a kit, or the pieces of a character's form.</summary>
public sealed record CollectionProgress(string Title, int Before, int After, int Total)
{
    /// <summary>Runs when the player closes the screen.</summary>
    public Action? OnClosed { get; init; }

    /// <summary>The name of a won model; empty for a character, which is the title itself.</summary>
    public string PrizeName { get; init; } = "";

    public Sprite? Backdrop { get; init; }

    /// <summary>Shows the won model, or the character.</summary>
    public required Action<RewardPicture> ShowLarge { get; init; }

    /// <summary>Shows the kit, or the piece, beside the bar.</summary>
    public required Action<RewardPicture> ShowSmall { get; init; }

    public string CountText => CountsModels ? KitLook.Unlocked(Reached, Total) : $"{Reached}/{Total}";

    private int Reached => Math.Min(After, Total);

    private bool CountsModels { get; init; }

    public static CollectionProgress Of(Prize prize) => prize.Character is { } character
        ? Of(character, prize.Form, prize.Before, prize.Before + 1)
        : Of(prize.Level, prize.Kit, prize.Before + 1);

    /// <summary>The kit of a level that was just unlocked.</summary>
    public static CollectionProgress Of(PuzzleName level)
    {
        var kit = PlayerDataManager.Instance.GetKitByPuzzleName(level);
        return Of(level, kit, PrizeBooking.UnlockedCount(kit));
    }

    public static CollectionProgress Of(CharacterData character, CharacterForm form, int before, int after)
    {
        var picture = CharacterPictures.FullBody(character, form);
        var total = character.GetNeedPieceCount(character.IsLevelCharacter ? form : CharacterForm.None);
        return new(character.GetName(form), before, after, total)
        {
            ShowLarge = image => image.ShowBundle(picture, picture),
            ShowSmall = icon => icon.ShowGoods(character.GetRealPieceGoodsType(form)),
        };
    }

    /// <summary>0 to 1; a total of 0 shows an empty bar.</summary>
    public float ShareOf(int count) => Total > 0 ? Math.Clamp(count / (float)Total, 0, 1) : 0;

    private static CollectionProgress Of(PuzzleName level, Kit kit, int unlocked) =>
        new(OfferUi.KitName(kit), unlocked - 1, unlocked, PlayerDataManager.Instance.GetKitLevelList(kit).Count)
        {
            CountsModels = true,
            PrizeName = LevelNames.Of(level),
            ShowLarge = image => image.ShowLevel(level),
            ShowSmall = icon => icon.ShowKit(kit),
        };
}
