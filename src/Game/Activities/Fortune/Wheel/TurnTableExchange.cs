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
        ? Tower.Charactor?.GetPieceIconId(CharactorLevel.Second) ?? 0
        : LocalModelManager.Instance.TrunTableConfig_TurnTableItem.GetAllBeans().Find(row => row.ItemType == (int)PieceType) is { } piece
            ? TurnTableItemData.IconOf(piece)
            : 0;

    /// <summary>The head that the player gets; null for the form.</summary>
    public PlayerHeadData? Head => Type == TurnTableExchangeType.HeterochromiaCharactor
        ? null
        : PlayerHeadManager.Instance.GetPlayerHeadDataById(IsSecondHead ? Tower.herHeadId : Tower.normalHeadId);

    private static FortuneManager Tower => FortuneManager.Instance;

    private bool IsSecondHead => Type == TurnTableExchangeType.HeterochromiaHead;

    private TurnTableItemType PieceType => IsSecondHead ? TurnTableItemType.HerHead : TurnTableItemType.NormalHead;

    /// <summary>Null when the character is missing.</summary>
    public static TurnTableExchange? Of(TurnTableExchangeType type)
    {
        if (Tower.Charactor is not { } character) return null;

        return type switch
        {
            TurnTableExchangeType.NormalHead => new(
                type, Tower.GetNormalHeadName(), character.GetName(CharactorLevel.First), character.GetNormalHeadPieceCount(),
                character.needNormalHeadPieceCount, character.IsUnLockedByLevel(CharactorLevel.First), character.IsNormalHeadUnLocked()),
            TurnTableExchangeType.HeterochromiaHead => new(
                type, Tower.GetHerHeadName(), Tower.GetHerCharactorName(), character.GetHeterochromiaHeadPieceCount(),
                character.needHerHeadPieceCount, character.IsAllLevelUnLocked(), character.IsHeterochromiaHeadUnLocked()),
            _ => new(
                type, Tower.GetHerCharactorName(), character.GetName(CharactorLevel.First),
                character.GetHadPieceCount(CharactorLevel.Second), character.SecondLevelSliceCount,
                character.IsUnLockedByLevel(CharactorLevel.First), character.IsUnLockedByLevel(CharactorLevel.Second)),
        };
    }

    /// <summary>Trades the pieces. Only the character's form needs the server.</summary>
    public void Trade(Action? onDone = null)
    {
        if (Type == TurnTableExchangeType.HeterochromiaCharactor)
        {
            CharactorDataManager.Instance.UnLockCharactorById_ToServer(Tower.charactorID, _ => onDone?.Invoke());
            return;
        }

        Tower.UnlockHead(IsSecondHead);
        onDone?.Invoke();
    }
}
