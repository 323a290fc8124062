/*
 * Brings a player's gacha into a prepared state and opens its screens directly. Advance marks the
 * poster as shown at every stage and takes a veteran through one ten draw if the gacha is active.
 * TryOpen shows one screen: those that need the loaded state open inside the callback of
 * Gacha.Load, while the others get their input from DataOf at once.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Spares prepared players the gacha's poster, and opens its screens with something to show.</summary>
public sealed class GachaPlayerSetup : IPlayerSetup
{
    private static GachaManager Gacha => GachaManager.Instance;

    private static CharacterData Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!;

    private static Prize Level =>
        Won(GachaRewardType.Level1, PlayerDataManager.Instance.GetKitLevelList((Kit)Character.MannerData)[0], isNew: 1);

    private static Prize Piece =>
        Won(GachaRewardType.Character1FirstPiece, (int)Character.GetPieceGoodsType(CharacterForm.First), isNew: 1);

    private static Prize Tip => Won(GachaRewardType.Tips, (int)GoodsType.Tip, isNew: 0);

    public void Advance(PlayerStage stage)
    {
        GachaPublicity.Shown.SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Veteran && Gacha.IsActivated()) DrawTen();
    }

    public bool TryOpen(GameState state)
    {
        // The wish is made before the panel is shown, because GachaPanel replaces itself with the
        // wish screen when a wish is needed and none is set.
        if (state == GameState.GachaPanel) Gacha.Load(() => Gacha.MakeWish((Kit)Gacha.KitIds[0], () => UIManager.Instance.ShowUI(state)));
        else if (state == GameState.GachaBuyCouponPanel) Gacha.Load(() => Open(state, 3));
        else if (state == GameState.GachaEndExchangePanel) Gacha.Load(OfferCoinsForTickets);
        else if (DataOf(state) is { } data) Open(state, data);
        else return false;
        // True means only that the state is handled; a screen behind Gacha.Load appears when its
        // callback runs.
        return true;
    }

    /// <summary>Makes a wish, and keeps most of the tickets.</summary>
    private static void DrawTen()
    {
        // Each step builds on the one before: IsNeedWish is asked about the loaded state, and the
        // draw follows once wish and tickets are there.
        IPlayerSetup.Wait(done => Gacha.Load(done));
        if (Gacha.IsNeedWish()) IPlayerSetup.Wait(done => Gacha.MakeWish((Kit)Gacha.KitIds[0], done));
        new GachaDebugOptions().GiveGachaTickets();
        App.Current.RunUntilIdle();

        // The prizes are booked although nobody closes their screen.
        Gacha.Draw(DrawType.Ten, false, () => { });
        // Lets the pending draw run first, so that Unseen is cleared after it and not before.
        App.Current.RunUntilIdle();
        Gacha.Setup.Unseen.Value = "";
    }

    private static void Open(GameState state, object data) => UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);

    /// <summary>
    /// Runs as a load callback, since Config must be there before the two amounts are written into
    /// it.
    /// </summary>
    private static void OfferCoinsForTickets()
    {
        (Gacha.Config!.bottleNum, Gacha.Config.exChangeCoinNum) = (12, 12000);
        UIManager.Instance.ShowUI(GameState.GachaEndExchangePanel, UIGroup.SECOND);
    }

    /// <summary>
    /// Null makes TryOpen return false. The ten-draw sample is one piece, eight tips and one level:
    /// 1 + 8 + 1 = 10.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.GachaStorePanel or GameState.GachaDetailsPanel => Gacha,
        GameState.GachaSinglePanel => new DrawResult(Gacha.Setup, [Level]),
        GameState.GachaGiftSinglePanel => new DrawResult(GachaGiftClaim.BoxSetup, [Piece]),
        GameState.GachaTenPanel => new DrawResult(Gacha.Setup, [Piece, .. Enumerable.Repeat(Tip, 8), Level]),
        GameState.GachaRewardKitPanel or GameState.GachaGiftRewardKitPanel => CollectionProgress.Of(Level),
        GameState.GachaRewardCharactorPanel => CollectionProgress.Of(Piece),
        GameState.GachaGiftGotRewardDialogPanel =>
            new List<CommonRewardInfoData> { new(CommonRewardInfoType.Goods, (int)GoodsType.Tip, 3) },
        GameState.FortuneGetPlayerPanel => new object[] { Character.Id, CharacterForm.First },
        _ => null,
    };

    private static Prize Won(GachaRewardType type, int id, int isNew) =>
        new(Gacha.Setup, new HunchItem { type = (int)type, typeId = id, typeValue = 1, isNew = isNew });
}
