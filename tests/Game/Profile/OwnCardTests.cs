/*
 * Walks through the player's own card as a player would: its details, badges, share switch,
 * settings, look editor and favourite characters. Most tests open it with OpenOwnCard, click
 * buttons by name, and read the panel's parts through Card or the data behind it through Viewed.
 * Opening scenes and asking the server take time, so the game is run until a state is reached
 * before the next step. Card looks the panel up at each use and therefore needs it to be open.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

/// <summary>The player's own card and what is reached from it.</summary>
public sealed class OwnCardTests() : ProfileTest(PlayerStage.Rich)
{
    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    private static OtherPlayerWorldPanel Card =>
        Panel<OtherPlayerWorldPanel>(GameState.OtherPlayerWorldPanel);

    [Fact]
    public void TheOwnCardShowsDetailsAndHidesItselfForGood()
    {
        OpenOwnCard();
        Assert.DoesNotContain(Viewed.GetDetailsAchievementCards(), card =>
        {
            Viewed.GetCurCollectNum((AchievementCardType)card.Type, out var total);
            return total == 0;
        });
        // DetailsBtn is clicked twice, to open the details and close them again, before the way
        // home.
        Click("ShareToggle", "DetailsBtn", "DetailsBtn", "PersonalBtn", "CloseBtn", "HomeBtn");
        Game.App.RunUntil(() => IsOpen(GameState.MyWorld));

        Game.Restart();
        // The setting comes back from the server after the login, so it is waited for and not read
        // at once.
        Game.App.RunUntil(Viewed.IsUserInfoCloseShare);
    }

    [Fact]
    public void OpeningTheDetailsClosesTheTipOfTheOverview()
    {
        OpenOwnCard();
        Game.Hand.Click(Card.Owner.GetAllBelow<PlayerAchievementItem>()[0].Owner);
        Game.App.Run(0.5f);
        Assert.True(Card.Tip.Owner.ActiveSelf);
        // Measured while the details are closed, as the yardstick for both rounds of the loop.
        var height = Card.BottomArea.Height;
        var arrow = Card.Owner.GetBelow<PlayerInfoCard>()!.DetailsArrow;
        foreach (var isOpen in new[] { true, false })
        {
            Click("DetailsBtn");
            // The arrow is mirrored while the details are open, with an x scale of -1. The tip
            // must stay closed even after the details are gone.
            Assert.Equal((false, isOpen, isOpen ? -1 : 1), (Card.Tip.Owner.ActiveSelf, Card.DetailsList.ActiveSelf, arrow.LocalScale.X));
            Assert.Equal((isOpen, !isOpen), (Card.BottomArea.Height > height, Card.Overview.Enabled));
        }
    }

    [Fact]
    public void TheSwitchThatHidesTheCardFlipsBackWhenTheServerRefuses()
    {
        OpenOwnCard();
        var isShared = Card.Owner.GetBelow<ShareSwitch>()!.Get<Toggle>()!;
        // The refusal covers this click alone. The switch moves before the answer is known, so it
        // is off at first and turns back when the dialog is confirmed.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) Click("ShareToggle");
        Assert.False(isShared.IsOn);
        Click("YesBtnObj");
        Assert.True(isShared.IsOn);
    }

    [Fact]
    public void TheChoiceOfWhatVisitorsSeeStaysOpenOverEachChosenScene()
    {
        OpenOwnCard();
        Click("PersonalBtn");
        foreach (var scene in new[] { StateName.PetHomeState, StateName.OtherPlayerInfoLevelState })
        {
            Click("SetBtnObj");
            Game.App.RunUntil(() => SceneKind.State == scene && !IsOpen(GameState.Loading));
            // Being open isn't enough: CanTouch also fails if the new scene has put something over
            // the panel.
            Assert.True(Game.Hand.Sight.CanTouch("PlayerSettingPanel/CloseBtn"), $"The panel is gone in the {scene}.");
        }
    }

    [Fact]
    public void WonBadgesComeFirstAndUnreadableOnesAreLeftOut()
    {
        OpenOwnCard();
        var badges = Card.Badges;
        // Badge 1 has not been won and goes behind 2. Of the rest, one is no set of numbers, one
        // has 99 in its second place, which fits nothing, and one names an unknown achievement.
        badges.Show(["1_0_0", "2_1_5", "damaged", "1_99_5", "99999_1_5"]);
        Assert.Equal(
            new[] { 2, 1 }.Select(id => Texts.Get(AchievementDataManager.Instance.GetSysAchievementById(id)!.NameId)),
            badges.Owner.GetAllBelow<AchieveImageItem>(withInactive: true).Where(badge => badge.Owner.ActiveSelf)
                .Select(badge => badge.NameText.Text));
    }

    [Fact]
    public void TheCardOpensOnceWithThePageAndTheEditorThatWereAskedFor()
    {
        Viewed.JumpToMySelf(FromOtherWorldTabType.FavoriteRole, EnterOtherWorldFuncType.HeadBg);
        WaitFor(GameState.PlayerHeadPortrait);
        var editor = Panel<PlayerHeadPortrait>(GameState.PlayerHeadPortrait);
        Assert.Equal((1, 1), (editor.Tabs.FindIndex(tab => tab.IsOn), Card.QiuObjList.FindIndex(dot => dot.ActiveSelf)));
        // The wish is used up by the first opening. Otherwise the editor would pop up again the
        // next time the card opens.
        Assert.Equal((FromOtherWorldTabType.Card, EnterOtherWorldFuncType.None), Viewed.TakeOpening());
    }

    [Fact]
    public void TheButtonForFavouritesOpensTheFirstOne()
    {
        var owned = CharacterDataManager.Instance.AllCharacterDatas.FindAll(character => character.IsUnlocked() && character.IsOpen());
        // With a single character the button could open no other, and the test would prove
        // nothing.
        Assert.True(owned.Count > 1);
        // Clears the flag on all others, so favourites from before can't come first.
        owned.ForEach(character => character.SetFavouriteFlag(character == owned[0] ? 1 : 0));
        Game.Open(GameState.PlayerAccountPanel);
        Click("Btn_Change");
        Assert.Equal(owned[0].CharacterEnum, CharacterShowManager.Instance.CurrentCharacter);
    }

    [Fact]
    public void GivingUpTheReturnFromACharacterToTheCardLeadsHome()
    {
        OpenOwnCard();
        Panel<OtherPlayerWorldPanel>(GameState.OtherPlayerWorldPanel).Overview.PageTo(1);
        Game.App.Run(1);
        Click("Favourite1");
        WaitFor(GameState.CharacterDetailsPanel);
        Game.App.RunUntil(() => !IsOpen(GameState.Loading));

        // From here no server can be reached, so the return to the card fails and a dialog asks
        // what to do.
        Game.App.Get<ServerHosts>().UseForAll(TestGame.NoServer);
        Click("CharacterDetailsPanel/CloseBtn");
        WaitFor(GameState.CommonDialog);
        Click("CancelBtnObj");

        // Waits until home can be touched, as the scene may be in place while something still
        // covers it.
        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("PlayerAccountItem"));
        Assert.Equal(StateName.SelectLevelState, SceneKind.State);
    }
}
