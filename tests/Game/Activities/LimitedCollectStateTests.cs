/*
 * Puts the travel collection into states that ordinary play seldom reaches and checks what its
 * panels show. The constructor starts a round for each test, which then alters the manager, the
 * config tables or a server reply before the panel in question opens. OpenCollection leads to the
 * event's page and ShowTokens lays the list of tokens over it. Most checks read texts and active
 * objects from the panels, and one reads the token total that a reply leaves behind.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The travel collection when there is nothing to collect, or its round is over.</summary>
public sealed class LimitedCollectStateTests : ActivityTest
{
    public LimitedCollectStateTests() => StartRound(ActivityOpenStateType.LimitedCollect);

    private static LimitedCollectManager Collection => LimitedCollectManager.Instance;

    [Fact]
    public void WithoutAnyOtherEventThePageSaysThatNoneRuns()
    {
        OpenCollection();
        var kits = Panel<LimitedCollectKitList>(GameState.OverallActivtyBar);
        // The empty list is handed straight to the page, because the collection's own round is
        // running and other events don't have to be stopped this way.
        kits.Show([]);
        Assert.Equal((true, false), (kits.EndActivityObj.ActiveSelf, kits.Running.ActiveSelf));
        Assert.False(Game.Hand.Sight.CanTouch("GotoBtn"));
    }

    [Fact]
    public void TheListOfTokensClosesWithoutAnyAndLeadsHomeAfterTheEnd()
    {
        OpenCollection();
        ShowTokens();
        Click("LimitedCollectGetPointPanel/CloseBtn");
        Assert.Equal(GameState.OverallActivtyBar, Ui.GetCurrentState());

        ShowTokens();
        // The round ends while the list is still open, so the panel learns of it only at the next
        // request or tap.
        Collection.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        // Makes any answer fail the test, which proves that neither the request below nor the tap
        // on GetScoreBtn gets through to the server after the end.
        Collection.TokensAnswered.Add(_ => Assert.Fail("The server was asked after the end."));
        Collection.RequestOnReceiveTokenResData();
        Click("GetScoreBtn");
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.LimitedCollectGetPointPanel)));
    }

    [Fact]
    public void AModelWithoutATagHasNoneInTheListOfTokens()
    {
        OpenCollection();
        var (plain, tagged) = (PuzzleName.Windmill, PuzzleName.RamenShop);
        // Both the tag and the score entries below have to be changed before ShowTokens, since the
        // rows are read from the panel it opens.
        LocalModelManager.Instance.LevelConfig_Level.GetBeanById((int)plain)!.Tags = "";
        foreach (var level in new[] { plain, tagged })
            Collection.GetGlobalCfgData()!.collectScoreList.Add(new((int)level, LimitedCollectScoreData.Level, 20, 1));
        ShowTokens();
        var rows = Ui.GetObjByGameState(GameState.LimitedCollectGetPointPanel)!.GetAllBelow<LimitedCollectGetPointItem>();
        Assert.Contains(Texts.Get(TextId.MoreRewards), Titles());
        // Rows are found by the model's name, and Single also fails if a model is listed twice.
        Assert.False(rows.Single(row => row.NameText.Text == LevelNames.Of(plain)).TagImage.Owner.IsActive);
        Assert.True(rows.Single(row => row.NameText.Text == LevelNames.Of(tagged)).TagImage.Owner.IsActive);

        static IEnumerable<string> Titles() => Ui.GetObjByGameState(GameState.LimitedCollectGetPointPanel)!
            .GetAllBelow<LimitedCollectGetPointScrollItemByKit>().Select(group => group.TitleText.Text);
    }

    [Theory]
    [InlineData(GoodsType.LimitedCollect_VisaBuffer, TextId.CollectVisa)]
    [InlineData(GoodsType.LimitedCollect_PassportBuffer, TextId.CollectPassport)]
    public void TheAnnouncementNamesTheRoundsDocument(GoodsType buff, int name)
    {
        // The buff in the config row decides which document the announcement names, so it is set
        // before the panel is shown.
        LocalModelManager.Instance.Collection_CollectionConfig.GetBeanById(LimitedCollectManager.ID)!.BuffID = (int)buff;
        Ui.ShowUI(GameState.LimitedCollectPopPanel, UIGroup.SECOND);
        Settle();
        Assert.Equal(
            Texts.Get(TextId.CollectAnnouncement, Texts.Get(name)),
            Panel<LimitedCollectPopPanel>(GameState.LimitedCollectPopPanel).InfoText.Text);
    }

    [Fact]
    public void OnlyTheModelThatThePlayerHadBecomesACrystal()
    {
        var (won, owned) = (PuzzleName.Windmill, PuzzleName.RamenShop);
        // A paid result with two models, of which only the second has an entry in modelAndCrystal.
        // That entry, and not the reward itself, marks a model as owned before.
        var paid = new LimitedCollectConfigData
        {
            taskIdList = [1, 2],
            collectRewardList = [Target(1, won), Target(2, owned)],
            modelAndCrystal = [new(1, (int)owned, (int)GoodsType.Coin)],
        };
        Ui.ShowUIWithInputData(GameState.LimitedCollectRewardPanel, UIGroup.SECOND, paid);
        Settle(4);
        var cells = Ui.GetObjByGameState(GameState.LimitedCollectRewardPanel)!.GetAllBelow<CommonRewardInfoItem>();
        // The cells follow the order of collectRewardList: the won model is shown by its name,
        // while the owned one must show something else in its place.
        Assert.Equal(LevelNames.Of(won), cells[0].RewardNumText.Text);
        Assert.NotEqual(LevelNames.Of(owned), cells[1].RewardNumText.Text);

        static LimitedCollectTaskMsgData Target(int id, PuzzleName level) =>
            new(id, LimitedCollectTaskStatus.Exchanged, 10, LimitedCollectRewardType.Level, (int)level, 0, 0, 0);
    }

    [Fact]
    public void AReplyThatTellsNoTokensLeavesThem()
    {
        Own(GoodsType.LimitedCollect_Token, 50);
        // The reply carries a config in which nothing is filled in. Taking its missing token count
        // for a real one would overwrite the 50 tokens.
        Answer(NetMessageId.LIMITED_COLLECT_GLOBAL_CONFIG, new LimitedCollectConfigData(), () =>
        {
            Collection.LoadDataFromServer();
            Settle();
        });
        Assert.Equal(50, Collection.GetTotalTokenNum());
    }

    private void ShowTokens()
    {
        Ui.ShowUI(GameState.LimitedCollectGetPointPanel, UIGroup.SECOND);
        Settle();
    }
}
