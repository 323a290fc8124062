/*
 * The class sets up the shared card tower with its own rules, tables and screens, and adds a
 * character to the rewards. The present row names that character, and cards of the pieces kind pay
 * into its stock. A card turned by the player pays through the base class, which calls GivePieces;
 * cards dealt by WinAll come through OnCardGiven instead.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The world tour: a climb tower whose cards also bring pieces of a character.</summary>
public sealed partial class ClimbTowerAroundWorldActivityManager() : CardTower(
    new(1, ActivityOpenStateType.ClimbTowerAroundWorld, OverallActivityType.ClimbTowerAroundWorld, "AroundWorld")
    {
        Route = PuzzleLevelEnterType.ClimbTowerAroundWorld,
        KitMode = PlayMode.PlayMode_ClimbTowerAroundWorld,
        KitPlace = 140,
        Tables = new AroundWorldTables(),
        Function = FunctionIdType.ClimbTower,
        StartsOnSecondDay = true,
        DailyActivity = DailyTaskActivityType.ClimbTowerAroundWorldActivity,
    })
{
    private static readonly AppLocal<ClimbTowerAroundWorldActivityManager> instance = new(() => new());

    public static ClimbTowerAroundWorldActivityManager Instance => instance.Value;

    /// <summary>The character whose pieces the cards bring; 0 for none.</summary>
    public int CharacterID => Row?.Character ?? 0;

    public string CharacterName => Character?.GetName() ?? "";

    /// <summary>The pieces of that character.</summary>
    public GoodsType PieceGoods => Character?.GetPieceGoodsType() ?? default;

    public override VipEnterType VipType => VipEnterType.ClimbTowerAroundWorld;

    protected override GameState TicketOffer => GameState.ClimbTowerAroundWorldCardVolumePanel;

    protected override GameState FreeTicket => GameState.ClimbTowerAroundWorldFreeReceivePanel;

    // Looked up anew on each use, so it follows the present row; the members above fall back to an
    // empty name or default goods when it is null.
    private CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterID);

    /// <summary>True from its first round on, but not on a player's first day.</summary>
    public bool IsOpen() =>
        !IsBeforeSecondDay && GetActivityState() is ActivityOpenStateEnum.Started or ActivityOpenStateEnum.Ended;

    public void SetEnterKitInfoWithRedPointStatus(bool hasEntered) => Number("IsEnterKitInfoWithRedPointKey").IsSet = hasEntered;

    /// <summary>Gives its speed-up pack.</summary>
    public void BuySpeedUpPackageSuccess() => BuySpeedUpPackageSuccess(delayNum: 8, ticketNum: 2, cardVolumeNum: 3);

    /// <summary>The kit pack unlocks the character, too.</summary>
    public override void WinAll()
    {
        // The base deals the remaining cards first, and their pieces are paid on the way. It
        // returns at once for a finished tower, but the unlock below still runs.
        base.WinAll();
        // Comparing with false also skips the case of no character, where the result is null.
        if (Character?.IsUnlocked() == false) CharacterDataManager.Instance.UnlockCharacterById(CharacterID);
    }

    private protected override void OnCardGiven(StairBattleData stair, int card)
    {
        // AmountOf stores the amount under the stair's cell, so the card must already be set on
        // the stair. Coin cards pay nothing on this path.
        if (card == LevelRandomTeam.Pieces) GivePieces(AmountOf(stair));
    }

    private protected override void GivePieces(int count)
    {
        // Without a character nothing is paid, though the caller has already counted the card.
        if (Character is not { } character) return;
        Player.AddGoods(character.GetPieceGoodsType(), count);
        // The count is kept in two places, the player's goods and the character's own data, so
        // both are raised by the same number.
        CharacterDataManager.Instance.ChangeCharacterPieceCountById(CharacterID, count);
    }
}
