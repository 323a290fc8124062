/*
 * Draws the garden from the manager's data and turns presses into requests. When a good reply
 * carries that data, the manager adopts it and raises Changed before it calls back; Show thus
 * redraws the screen, and the callbacks here only handle errors and what comes next. OnClickMain
 * chooses its action by the garden's state: start a run, harvest, or move to the greenhouse. Data
 * is read from the manager at each use, so it can differ between a press and its reply.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The garden's screen: what grows, who tends it, what the levels bring, and what can be done now.</summary>
public sealed class CivilizationTreePanel : Component
{
    private const float RipeGuideDelay = 1.3f;

    public Text GardenTitle = null!;
    public GardenScene Scene = null!;
    public GardenStateCard StateCard = null!;
    public GardenPropertyList Properties = null!;
    public CivilizationTreeLevelUpDialog LevelUpDialog = null!;
    public SceneObject LevelsBtn = null!;
    public SceneObject LevelsDot = null!;
    public Text KeeperBonus = null!;
    public Text MonthCardBonus = null!;
    public WatchVideoBtn VideoBtn = null!;
    public Text VideosLeft = null!;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    private static CivilizationTreeGlobalData? Data => Garden.GetCivilizationTreeGlobalData();

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Lets picked flowers fly to the button that spends them.</summary>
    /// <param name="flower">Their picture, as the garden may show those of tomorrow already.</param>
    public void FlyFlowers(Sprite? flower = null, CommonAnimationType kind = CommonAnimationType.CivilizationTreeFruit) =>
        Ui.ShowAnimation(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = [kind],
            EndPos = [LevelsBtn.Rect!.WorldCentre],
            SpArr = flower is null ? null : [flower],
        });

    protected override void OnStart()
    {
        // Set up before the query, since the answer reaches the screen through Changed and not
        // through the callback.
        this.Listen(Garden.Changed, Show);
        var (monthCard, subscription) = (VipDataManager.Instance, SubscriptionDataManager.Instance);
        // A purchase of either kind, like a new day, asks the server again instead of adjusting
        // the shown numbers here.
        this.Listen(monthCard.Bought, Refresh);
        this.Listen(subscription.Bought, Refresh);
        NewDayReload.Add(this, Refresh);
        if (Data is not null) Show();
        // Data is read when the reply comes. A good reply has been adopted by then, so OnClickBack
        // is passed only if there is still nothing to show.
        Garden.Query(reply => ActivityDialogs.Accept(reply, Data is null ? OnClickBack : null));
    }

    private static void Refresh() => Garden.Query(_ => { }, isSilent: true);

    /// <summary>
    /// Counts the entries in the list, not their amounts: one entry takes the single flight, while
    /// several, or none, take that of the greenhouse or the garden.
    /// </summary>
    private static CommonAnimationType FlightOf(List<CBagItem> flowers) =>
        flowers.Count == 1 ? CommonAnimationType.CivilizationTreeFruit
        : Garden.IsGreenhouse ? CommonAnimationType.CivilizationTreeBF2Fruit
        : CommonAnimationType.CivilizationTreeBFFruit;

    private static void OnReply(NetReply reply) => ActivityDialogs.Accept(reply, Refresh);

    private void OnClickHelp() => Ui.ShowUI(GameState.CivilizationTreeHelpPanel, UIGroup.SECOND);

    private void OnClickKeeperInfo()
    {
        GardenReports.Pressed(GardenButton.CharacterBonuses);
        Ui.ShowUI(GameState.CivilizationTreePlayerHelpPanel, UIGroup.SECOND);
    }

    private void OnClickMonthCard()
    {
        if (OverAllActivityBase.IsVip) return;

        GardenReports.Pressed(GardenButton.MonthCard);
        VipOffer.Open();
    }

    private static void ShowHarvest(CTreeReceiveType type)
    {
        // Judges by the data held now, so a caller that needs the latest count has to query first.
        if (Data is { existFruitNum: > 0 }) Ui.ShowUIWithInputData(GameState.CivilizationTreeReceivePanel, UIGroup.SECOND, type);
        else HomeUi.Toast(TextId.GardenNothingGrown);
    }

    private void Show()
    {
        // Changed is also raised for the list of levels, which may be there before the garden's
        // own data.
        if (Data is not { } data) return;

        var property = data.civilizationTreeType.Name;
        GardenTitle.Text = Texts.Get(Garden.IsGreenhouse ? TextId.GreenhouseOf : TextId.GardenOf, property);
        Scene.Show(data);
        StateCard.Show(data);
        Properties.Show(data.mainProperDataList);
        LevelsDot.SetActive(data.redUpgradePoint == 1);
        (KeeperBonus.Text, MonthCardBonus.Text) = ($"+{Texts.Percent(data.characterAddition)}", $"+{Texts.Percent(data.vipAddition)}");
        VideoBtn.Owner.SetActive(data.adLeftSum > 0 && data.civilizationTreeStateType != CTreeStateType.CanUpDate
            && !CNChannelTools.Instance.IsHardCodeChannel());
        VideosLeft.Text = $"{data.adLeftSum}";
        ShowGuide(data.civilizationTreeStateType);
    }

    private void ShowGuide(CTreeStateType state)
    {
        // At most one of these three states applies; the step for the levels is offered after it,
        // whatever the state.
        if (state == CTreeStateType.NotOpen) GardenGuide.Show(GardenGuide.StartRun, StateCard.MainBtn, OnClickMain);
        if (state == CTreeStateType.OnHook) GardenGuide.Show(GardenGuide.WatchRun, Scene.Bed);
        if (state == CTreeStateType.OnHookFinish) CallLater(ShowPickGuide, RipeGuideDelay);
        GardenGuide.Show(GardenGuide.OpenLevels, LevelsBtn, OnClickLevels);
    }

    private void ShowPickGuide()
    {
        // Another screen may have become current during the delay; the step is then not shown.
        if (Ui.GetCurrentState() == GameState.CivilizationTreePanel)
            GardenGuide.Show(GardenGuide.PickFlowers, StateCard.MainBtn, OnClickMain);
    }

    private void OnClickMain()
    {
        // Without data, or in a state with no case such as Cooling, the press does nothing.
        switch (Data?.civilizationTreeStateType)
        {
            case CTreeStateType.NotOpen:
                HomeUi.PlaySound("sparkle");
                Garden.StartRun(OnReply);
                break;
            // Has to stand before the next case, which takes OnHookFinish too. While this guide
            // step is due, the harvest opens from the data at hand, without a query.
            case CTreeStateType.OnHookFinish when GardenGuide.IsDue(GardenGuide.TakeMore):
                ShowHarvest(CTreeReceiveType.Finished);
                break;
            case CTreeStateType.OnHook or CTreeStateType.OnHookFinish:
                // Flowers keep growing during a run, so the count is fetched anew; it is already
                // adopted when ShowHarvest reads it.
                Garden.Query(reply =>
                {
                    if (ActivityDialogs.Accept(reply)) ShowHarvest(CTreeReceiveType.Grown);
                });
                break;
            case CTreeStateType.CanUpDate:
                Garden.Move(OnMoved);
                break;
        }
    }

    private void OnClickSkip()
    {
        // Price and state are captured at the press, so the question, the request and a later
        // offer of diamonds agree even if the data changes while the player decides.
        if (Data is not { stateBuyDiamond: var price, civilizationTreeStateType: var state }) return;

        DiamondPayment.Confirm(Texts.Get(TextId.GardenSkipQuestion, price), price, () =>
        {
            // Every state other than Cooling is handled as a run to be skipped.
            if (state == CTreeStateType.Cooling) Garden.SkipCooling(OnSkipped);
            else Garden.SkipRun(OnSkipped);
        });

        void OnSkipped(NetReply reply)
        {
            // Either diamond error leads to an offer for the same price and bypasses OnReply.
            if (reply.Code is NetWorkErrorCode.TREE_SKIP_COOL_DIAMOND_ERROR or NetWorkErrorCode.TREE_SKIP_COUNT_DIAMOND_ERROR)
                DiamondPayment.TellAndOffer(price);
            else OnReply(reply);
        }
    }

    private void OnMoved(NetReply<TreeUpdateData> reply)
    {
        // Move itself does not raise Changed, so its reply does not redraw this screen; the old
        // and new flowers go to the animation's panel as input.
        if (ActivityDialogs.Accept(reply, Refresh))
            Ui.ShowUIWithInputData(GameState.CivilizationTreeUpdateAniPanel, UIGroup.SECOND, reply.Data);
    }

    private void OnClickLevels()
    {
        GardenReports.Pressed(GardenButton.Levels);
        Garden.QueryLevels(reply =>
        {
            // The dialog reads the levels from the manager, so it opens only once the reply has
            // been adopted there.
            if (ActivityDialogs.Accept(reply)) LevelUpDialog.Open();
        });
    }

    private void OnClickKeeper()
    {
        // A bonus of 0.8 leads on to the characters; at 1 or more, or without data, only the
        // explanation opens.
        if (Data is not { characterAddition: < 1 })
        {
            OnClickKeeperInfo();
            return;
        }

        GardenReports.Pressed(GardenButton.Character);
        Ui.GoTo(() =>
        {
            Ui.HideUI(GameState.CivilizationTreePanel);
            Ui.ShowCharactersPanelByEnterType();
        });
    }

    private void OnClickVideo() => VideoBtn.Offer(payment =>
    {
        // The offer's callback can bring a payment that was not made, which must not reach the
        // server as a claim for flowers.
        if (payment.IsMade) Garden.TakeVideoFlowers(payment, OnVideoFlowers);
    });

    private void OnVideoFlowers(NetReply<CivilizationTreeGlobalData> reply)
    {
        // Running out of videos gets its own message; only an accepted reply goes on to the
        // rewards, and the flowers fly from that panel's callback.
        if (reply.Code == NetWorkErrorCode.TREE_VIDEO_NO_TIMES) HomeUi.Tell(Texts.Get(TextId.TicketsSoldOut), Texts.Get(TextId.GotIt));
        else if (ActivityDialogs.Accept(reply, Refresh))
            Ui.ShowCommonRewardPanel([.. reply.Data!.itemsReceive], _ => FlyFlowers(kind: FlightOf(reply.Data.itemsReceive)));
    }

    private void OnClickBack()
    {
        // Ignored while the forced guide is open, so the screen stays beneath it. This also holds
        // when OnStart's query leads here.
        if (!Ui.IsOpenPanel(GameState.GuideForcePanel)) Ui.Back(GameState.CivilizationTreePanel);
    }
}
