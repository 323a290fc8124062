/*
 * Prepares test players and opens gacha panels directly. TryOpen first fetches whatever state a
 * panel reads and opens it from the callback; panels that need no request get their input from
 * DataOf, with sample prizes built from the first regular kit and character.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Spares prepared players the poster, and opens the panels that need data.</summary>
public sealed class DailyGachaPlayerSetup : IPlayerSetup
{
    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    public void Advance(PlayerStage stage)
    {
        // The poster counts as shown until this time, so a date a century ahead keeps it away.
        new DailyFlag(DailyGachaManager.PosterKey).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Veteran) new DailyGachaDebugOptions().AddDailyGachaTickets();
    }

    /// <summary>
    /// True means that the panel is open or will open once its requests succeed; false means that
    /// the state is not handled here.
    /// </summary>
    public bool TryOpen(GameState state)
    {
        if (state is GameState.DailyTimeGachaPanel or GameState.DailyTimeGachaDetailsPanel)
            Timed.RequestState(() => Timed.RequestPick(Timed.TimeUpKitList[0].id, _ => Open(state, Timed)));
        else if (state == GameState.DailyTimeGachaOpenPanel) Timed.RequestState(() => Open(state, Timed.TimeUpKitList[0]));
        else if (state == GameState.DailyGachaExchangeTicketPanel) Daily.RequestState(() => Open(state, 1));
        else if (state == GameState.DailyGachaSpecialPackagePanel) StartSale(() => Open(state, null));
        else if (DataOf(state) is { } data) Open(state, data);
        else return false;
        return true;
    }

    /// <summary>
    /// Null makes TryOpen report the state as not its own. The ten-draw sample is one model, one
    /// piece and eight tips, which makes ten prizes.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.DailyGachaDetailsPanel or GameState.DailyGachaStorePanel => Daily,
        GameState.TimeTicketHowToGetDialog => GoodsType.DailyGachaTimeTicket,
        GameState.DailyGachaSinglePanel => new DrawResult(Daily.Setup, [Model()]),
        GameState.DailyGachaTenPanel =>
            new DrawResult(Daily.Setup, [Model(), Piece(), .. Enumerable.Repeat(GoodsType.Tip, 8).Select(Goods)]),
        GameState.DailyGachaRewardKitPanel => CollectionProgress.Of(Model()),
        GameState.DailyGachaRewardCharactorPanel => CollectionProgress.Of(Piece()),
        _ => null,
    };

    /// <summary>
    /// Needs at least one regular kit that has a level.
    /// </summary>
    private static Prize Model() =>
        new(Daily.Setup, HunchItem.DailyLevel, PlayerDataManager.Instance.GetKitLevelList((Kit)Daily.KitIds[0])[0]);

    private static Prize Piece() =>
        Goods(CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Daily.Chars[0], CharacterForm.First));

    private static Prize Goods(GoodsType goods) => new(Daily.Setup, HunchItem.DailyGoods, (int)goods);

    /// <summary>
    /// The ten tickets are granted first because the ten-draw needs them, and the panel opens only
    /// after the draw has succeeded.
    /// </summary>
    private static void StartSale(Action then) =>
        PlayerDataManager.Instance.AddGoods(Daily.Setup.Ticket, 10, callBack: _ => Daily.Draw(DrawType.Ten, false, _ => then()));

    private static void Open(GameState state, object? data) => UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, data);
}
