using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Draws;

/// <summary>How far a prize has brought the levels of a kit, or the pieces of a character's form.</summary>
/// <param name="Bundle">The bundle of its picture.</param>
/// <param name="Picture">The picture's name in that bundle.</param>
public sealed record CollectionProgress(string Title, string Bundle, string Picture, int Before, int After, int Total)
{
    /// <summary>Runs when the player closes the screen.</summary>
    public Action? OnClosed { get; init; }

    /// <summary>Shown beside the bar.</summary>
    public Action<RewardPicture>? ShowPrize { get; init; }

    public Sprite? Backdrop { get; init; }

    public string CountText => CountsModels ? KitLook.Unlocked(Reached, Total) : $"{Reached}/{Total}";

    private int Reached => Math.Min(After, Total);

    private bool CountsModels { get; init; }

    public static CollectionProgress Of(Prize prize)
    {
        if (prize.Character is { } character) return Of(character, prize.Form, prize.Before, prize.Before + 1);

        var (kit, total) = (prize.Kit, PlayerDataManager.Instance.GetKitLevelList(prize.Kit).Count);
        return new(OfferUi.KitName(kit), $"kit_{kit}", $"{kit}", prize.Before, prize.Before + 1, total)
        {
            CountsModels = true,
            ShowPrize = prize.ShowIn,
        };
    }

    /// <summary>The kit of a level that was just unlocked.</summary>
    public static CollectionProgress Of(PuzzleName level)
    {
        var player = PlayerDataManager.Instance;
        var kit = player.GetKitByPuzzleName(level);
        var levels = player.GetKitLevelList(kit);
        var unlocked = levels.Count(each => player.GetIsUnLock((PuzzleName)each));
        return new(OfferUi.KitName(kit), $"kit_{kit}", $"{kit}", unlocked - 1, unlocked, levels.Count)
        {
            CountsModels = true,
            ShowPrize = picture => picture.ShowLevel(level),
        };
    }

    public static CollectionProgress Of(CharactorData character, CharactorLevel form, int before, int after)
    {
        var picture = CharactorPictures.FullBody(character, form);
        var total = character.GetNeedPieceCount(character.isLevelCharactor ? form : CharactorLevel.None);
        return new(character.GetName(form), picture, picture, before, after, total)
        {
            ShowPrize = icon => icon.ShowGoods(character.GetRealPieceGoodsType(form)),
        };
    }

    /// <summary>0 to 1; a total of 0 shows an empty bar.</summary>
    public float ShareOf(int count) => Total > 0 ? Math.Clamp(count / (float)Total, 0, 1) : 0;
}
