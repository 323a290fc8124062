/*
 * Trades materials for the kit's next model, or leads to the championships when they don't
 * suffice. OnStart fixes the model, and Show fills in materials, hint and button. The button asks
 * the server or opens the activity page. An accepted reply closes the panel and starts the model.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Exchanges materials for the kit's next model.</summary>
public sealed class ChampionshipsExchangePanel : Component
{
    private PuzzleName level;

    public RewardPicture KitImage = null!;
    public Text KitNameText = null!;
    public ChampionshipMaterial Material = null!;
    public Text InfoText = null!;
    public Button ExchangeBtn = null!;
    public Text ExchangeBtnText = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// An empty price counts as enough, so the button's state also needs the check against
    /// PuzzleName.None.
    /// </summary>
    private bool IsEnough => Manager.GetLeveExchangeData(level).TrueForAll(item => Player.GetGoods((GoodsType)item.itemId) >= item.itemNum);

    protected override void OnStart()
    {
        level = Player.GetFirstUnlockLevelByKit((Kit)Manager.GetLevelKitId());
        KitImage.ShowLevel(level, isGray: true);
        KitNameText.Text = LevelNames.Of(level);
        Show();
    }

    private void Show()
    {
        Material.ShowCopies(Manager.GetLeveExchangeData(level), (slot, item) => slot.Show(item));
        var isRunning = Manager.IsActivatedNotDelay();
        InfoText.Owner.SetActive(!IsEnough);
        InfoText.Text = Texts.Get(isRunning ? TextId.MaterialsPlayOn : TextId.CharacterNeedsPieces);
        ExchangeBtnText.Text = Texts.Get(IsEnough ? TextId.StoreExchange : isRunning ? TextId.MaterialsPlay : TextId.CharacterWayEnded);
        // With too few materials the button leads to playing on, so it works only while the
        // championships run. In the days after the end it needs the full price.
        ExchangeBtn.Interactable = level != PuzzleName.None && (IsEnough || isRunning);
    }

    private void OnExchangeBtnCallBack()
    {
        if (IsEnough)
        {
            Manager.RequestPieceExchangeData(level, OnExchanged);
            return;
        }

        OnCloseBtnCallBack();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Championships);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private void OnExchanged(NetReply<ChampionshipsPieceExchangeData> reply)
    {
        // By now the manager has adopted a successful reply, so the model is unlocked even if the
        // panel is gone.
        if (this == null) return;

        // Drawn again for refusals too, so that the amounts are current.
        Show();
        if (reply.Code == NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH) HomeUi.Tell(Texts.Get(TextId.NotEnough));
        else if (ActivityDialogs.Accept(reply))
        {
            // The field still holds the exchanged model, not the next locked one, so report and
            // start concern the same model.
            ChampionshipReports.Exchanged(level, Manager.GetLeveExchangeData(level));
            OnCloseBtnCallBack();
            PuzzleManager.Instance.StartPuzzle(level);
        }
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.ChampionshipsExchangePanel);
}
