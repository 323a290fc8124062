using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Counts the pieces of the character's two heads along a wheel: it never offers more than the player lacks.</summary>
internal sealed class HeadPieces
{
    private int normal;
    private int second;

    public HeadPieces()
    {
        if (FortuneManager.Instance.Character is not { } character) return;

        normal = character.IsNormalHeadUnlocked() ? 0 : character.NeedNormalHeadPieceCount - character.GetNormalHeadPieceCount();
        second = character.IsHeterochromiaHeadUnlocked() ? 0 : character.NeedHerHeadPieceCount - character.GetHeterochromiaHeadPieceCount();
        normal -= FortuneKeys.UnpaidPrizes.Of((int)TurnTableItemType.NormalHead);
        second -= FortuneKeys.UnpaidPrizes.Of((int)TurnTableItemType.HerHead);
    }

    /// <summary>Also true for everything that is no piece of a head.</summary>
    public bool Needs(TurnTableItemData item) => item.ItemType switch
    {
        TurnTableItemType.NormalHead => (normal -= item.ItemCount) >= 0,
        TurnTableItemType.HerHead => (second -= item.ItemCount) >= 0,
        _ => true,
    };
}
