using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One thing that pieces from the lucky wheel can be traded for, and how far the player is with it.</summary>
/// <param name="Name">What the player gets.</param>
/// <param name="FormName">The form of the character that must be there first.</param>
public sealed record TurnTableExchange(
    TurnTableExchangeType Type, string Name, string FormName, int Pieces, int NeededPieces, bool HasForm, bool IsOwned)
{
    public bool IsReady => HasForm && Pieces >= NeededPieces && !IsOwned;

    public float Progress => IsOwned ? 1 : Math.Min((float)Pieces / Math.Max(NeededPieces, 1), 1);

    /// <summary>The picture of one piece.</summary>
    public int PieceIcon => Type == TurnTableExchangeType.HeterochromiaCharactor
        ? Tower.Character?.GetPieceIconId(CharacterForm.Second) ?? 0
        : LocalModelManager.Instance.TrunTableConfig_TurnTableItem.GetAllBeans().Find(row => row.ItemType == (int)PieceType) is { } piece
            ? TurnTableItemData.IconOf(piece)
            : 0;

    /// <summary>The head that the player gets; null for the form.</summary>
    public PlayerHeadData? Head => Type == TurnTableExchangeType.HeterochromiaCharactor
        ? null
        : PlayerHeadManager.Instance.GetPlayerHeadDataById(IsSecondHead ? Tower.HerHeadId : Tower.NormalHeadId);

    private static FortuneManager Tower => FortuneManager.Instance;

    private bool IsSecondHead => Type == TurnTableExchangeType.HeterochromiaHead;

    private TurnTableItemType PieceType => IsSecondHead ? TurnTableItemType.HerHead : TurnTableItemType.NormalHead;

    /// <summary>Null when the character is missing.</summary>
    public static TurnTableExchange? Of(TurnTableExchangeType type)
    {
        if (Tower.Character is not { } character) return null;

        return type switch
        {
            TurnTableExchangeType.NormalHead => new(
                type, Tower.GetNormalHeadName(), character.GetName(CharacterForm.First), character.GetNormalHeadPieceCount(),
                character.NeedNormalHeadPieceCount, character.IsUnlockedByLevel(CharacterForm.First), character.IsNormalHeadUnlocked()),
            TurnTableExchangeType.HeterochromiaHead => new(
                type, Tower.GetHerHeadName(), Tower.GetHerCharacterName(), character.GetHeterochromiaHeadPieceCount(),
                character.NeedHerHeadPieceCount, character.IsAllLevelUnlocked(), character.IsHeterochromiaHeadUnlocked()),
            _ => new(
                type, Tower.GetHerCharacterName(), character.GetName(CharacterForm.First),
                character.GetHadPieceCount(CharacterForm.Second), character.SecondLevelSliceCount,
                character.IsUnlockedByLevel(CharacterForm.First), character.IsUnlockedByLevel(CharacterForm.Second)),
        };
    }

    /// <summary>Trades the pieces. Only the character's form needs the server.</summary>
    public void Trade(Action? onDone = null)
    {
        if (Type == TurnTableExchangeType.HeterochromiaCharactor)
        {
            CharacterDataManager.Instance.RequestCharacterUnlock(Tower.CharacterID, _ => onDone?.Invoke());
            return;
        }

        Tower.UnlockHead(IsSecondHead);
        onDone?.Invoke();
    }
}
