/*
 * Checks what the battle screens show when an opponent, a character, a time or points are missing,
 * and how they name a collection's bonus. Match builds the data for the screen before a battle and
 * Stranger the opponent's score for the screens after it; tests change single fields before they
 * show a panel. On the screen before a battle the opponent counts as known only once
 * BattlePrepared is raised, so tests that need its buttons raise it after Show.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What the screens of a battle say when something is missing or unknown.</summary>
public sealed class BattleScreenTests : PanelTest
{
    private const int Windmill = (int)PuzzleName.Windmill;

    public BattleScreenTests()
    {
        GuideMgr.Instance.Init();
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, true, false);
    }

    private static ArenaManager Arena => ArenaManager.Instance;

    private static string NoCharacter => Texts.Get(TextId.ArenaNoCharacter);

    [Fact]
    public void AnOpponentWhoIsNotKnownYetCanNeitherBeFoughtNorLeft()
    {
        // BattlePrepared isn't raised here, so the opponent stays unknown: StartBtn brings only a
        // toast, and the back key opens no question about leaving.
        Show<ArenaBattlePanel>(GameState.ArenaBattlePanel, Match());
        Click("StartBtn");
        Assert.Equal(Texts.Get(TextId.ArenaOpponentNotReady), ToastText);
        Stage.Hand.Key(Key.Back);
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
    }

    /// <summary>
    /// Both having no character at all, as id 0, and being given one that the player lacks must
    /// look the same.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData((int)CharacterEnum.WITCH)]
    public void APlayerWhoLacksTheBattlesCharacterIsTold(int character)
    {
        var match = Match();
        match.charactorId = character;
        var screen = Show<ArenaBattlePanel>(GameState.ArenaBattlePanel, match);
        Arena.BattlePrepared.Raise();
        var view = screen.Character;
        Assert.Equal(
            (NoCharacter, true, false, false),
            (view.CharacterName.Text, view.Nobody.ActiveSelf, view.CharacterTag.Owner.ActiveSelf, view.CharacterImg.Owner.ActiveSelf));
        Assert.Equal([true, false, false], screen.Tags.Tags.Select(tag => tag.Owner.ActiveSelf));
    }

    /// <summary>Other players read once that they may skip battles, when they reach the rank for it.</summary>
    [Fact]
    public void AMemberWhoSkipsABattleCountsAsToldOfTheRight()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Arena.SetSessionMaxTier(CommonConfigManager.Instance.GetSkipArenaBattleAnimationNeed());
        for (var battle = 0; battle < 10; battle++) Arena.AddBattleNumber(); // Before, there is no switch for it.
        Show<ArenaBattlePanel>(GameState.ArenaBattlePanel, Match());
        Arena.BattlePrepared.Raise();
        Click("SkipToggle");
        // One touch does both: it turns skipping on and marks the note about it as shown, so the
        // note isn't due later.
        Assert.True(Arena.GetSkipBattleDetailAnimation() && Arena.GetShowSkipBattleDetailAnimationDialog());
    }

    [Fact]
    public void NoOpponentIsChangedWhilePlacesAreCounted()
    {
        var match = Match();
        // The screen goes by the state that comes with the match; the season held by ArenaManager
        // isn't changed here.
        match.seasonStatus = ArenaStatus.SETTLE_ACCOUNTS;
        Show<ArenaBattlePanel>(GameState.ArenaBattlePanel, match);
        Arena.BattlePrepared.Raise();
        Click("ChangeBtn");
        Assert.Equal(Texts.Get(TextId.ArenaCounting), DialogText);
    }

    [Fact]
    public void ThePartsOfAPowerNameTheCollectionsBonusAndCloseWithTheNextTouch()
    {
        var match = Match();
        // The rate counts tenths of a percent, so 125 is shown as 12.5%, on the last line of the
        // parts.
        match.opponentArena!.buffAddRate = 125;
        var screen = Show<ArenaBattlePanel>(GameState.ArenaBattlePanel, match);
        var (own, other) = (screen.MyInfo.PowerBox, screen.OtherPlayerInfo.PowerBox);
        Assert.Equal(Texts.Labelled(TextId.ArenaCollection, "12.5%"), other.Parts.Text.Split('\n')[^1]);
        Assert.Equal(6, own.Parts.Text.Split('\n').Length);

        other.Owner.SetActive(true);
        // The box has to stay open while time passes, which shows that only the touch below closes
        // it.
        Stage.App.Run(0.2f);
        Assert.True(other.Owner.ActiveSelf);
        // A bare point of the screen is touched, as no button is needed to close the box.
        Stage.Hand.Click(new Vector2(5, 5));
        Assert.False(other.Owner.ActiveSelf);
    }

    [Fact]
    public void ABattleWithoutPointsStaysEvenAndTellsNobodysLevel()
    {
        // The player's side has only a model, and the stranger has a character but no time, hence
        // the missing level on one side and the "--" on the other.
        var result = new ArenaMatchResultData { myMatchScore = new() { modelId = Windmill }, opponentMatchScore = Stranger() };
        var battle = Show<ArenaBattleDetailPanel>(GameState.ArenaBattleDetailPanel, result);
        Assert.Equal(
            (NoCharacter, Texts.Get(TextId.KitCharacterLevel, 3)),
            (battle.MySide.CharacterLevel.Text, battle.OtherSide.CharacterLevel.Text));
        Assert.Equal((false, true), (battle.MySide.CharacterStars.Owner.ActiveSelf, battle.OtherSide.CharacterStars.Owner.ActiveSelf));
        Assert.Equal("--", battle.OtherSide.BestTimeText.Text);
        Stage.App.Run(2);
        // A share of 0 points out of 0 can't be worked out, so the bar has to rest at the middle
        // even after it had time to move.
        Assert.Equal(0.5f, battle.MyTopProgressImg.FillAmount);
    }

    [Fact]
    public void TheFiguresOfABattleNameTheCollectionWhereOneSideHasABonus()
    {
        var stranger = Stranger();
        // In tenths of a percent, this is the 5% expected below, against 0% for the player.
        stranger.buffAddRate = 50;
        var result = new ArenaMatchResultData { myMatchScore = new() { modelId = Windmill }, opponentMatchScore = stranger };
        var panel = Show<ArenaBattleResultDetailPanel>(GameState.ArenaBattleResultDetailPanel, result);
        // Hidden rows are fetched too and then dropped, so that the checks see only rows that are
        // switched on.
        var rows = panel.Owner.GetAllBelow<ArenaDetailRow>(withInactive: true).FindAll(row => row.Owner.ActiveSelf);
        // The caption is the label without its closing colon and spaces. Single also fails if the
        // row is there twice.
        var collection = rows.Single(row => row.Caption.Text == Texts.Get(TextId.ArenaCollection).TrimEnd(' ', ':'));
        Assert.Equal(("0%", "5%", true), (collection.Mine.Text, collection.Others.Text, collection.DownArrow.ActiveSelf));
        Assert.Contains(rows, row => row.Mine.Text == NoCharacter);

        // Neither side has points.
        Assert.Equal(0.5f, rows[0].Share!.FillAmount);
    }

    /// <summary>
    /// Built anew for each call, so a test may change it freely. The player's main property is the
    /// first tag of the model, and no character is set.
    /// </summary>
    private static ArenaMatchData Match() => new()
    {
        modelId = Windmill,
        myArena = new() { arenaData = new() { mainProperty = LevelTagManager.Instance.GetLevelTagsByLevelId(PuzzleName.Windmill)[0] } },
        opponentArena = new(),
    };

    /// <summary>
    /// Level 3 and the missing time and bonus are relied on by the tests above; whoever fills them
    /// in changes what these expect.
    /// </summary>
    private static MatchScoreData Stranger() => new()
    {
        modelId = (int)PuzzleName.RamenShop,
        charactorId = (int)CharacterEnum.LILI,
        charactorLevel = 3,
        targetExpect = 1,
    };
}
