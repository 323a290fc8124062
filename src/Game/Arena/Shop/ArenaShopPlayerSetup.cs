/*
 * Opens dialogs of the token shop with data built for the requested state. TryOpen takes the data
 * from DataOf, whose helpers load the season before they build a row or an offer; a state without
 * data opens nothing and gives false.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Arena;

/// <summary>Opens the dialogs of the token shop with what it sells.</summary>
public sealed class ArenaShopPlayerSetup : IPlayerSetup
{
    private const int PieceRow = 9;
    private const int PhotoRow = 11;

    private static ArenaManager Arena => ArenaManager.Instance;

    public bool TryOpen(GameState state)
    {
        // These two screens get no data, so the season is loaded for them and the method still
        // returns false.
        if (state is GameState.ArenaLastSeasonsStorePanel or GameState.ArenaStoreHelpPanel) ArenaBattlePlayerSetup.LoadSeason();
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    private static object? DataOf(GameState state) => state switch
    {
        GameState.ArenaStoreBuyConfirmDialogPanel => RowOf(PhotoRow),
        GameState.ArenaStoreBuyCharactorPieceConfirmDialogPanel => RowOf(PieceRow),
        GameState.ArenaBuyKitPanel => OfferPastModel(),
        GameState.ArenaDownExchangePanel => Arena.GetMaxDownGradeId(),
        _ => null,
    };

    private static ArenaShopItemDataParam RowOf(int id)
    {
        ArenaBattlePlayerSetup.LoadSeason();
        // The shop list is requested before the row is looked up.
        ArenaBattlePlayerSetup.Ask(Arena.ShopAnswered, Arena.RequestArenaShopList);
        return new(Arena.GetArenaShopItemDataById(id));
    }

    private static UnlockData OfferPastModel()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        // No price is given, since ArenaBuyKitPanel takes it from the shop's row when it finds
        // one.
        return new() { ArenaType = ArenaBuyType.KitLevel, Id = (int)PuzzleName.RomanHarbourLighthouse, FirstCondition = 2 };
    }
}
