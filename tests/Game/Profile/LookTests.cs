/*
 * Changes heads, frames and cards in the PlayerHeadPortrait editor, mostly by clicking as a player
 * would. A click on a look previews it, and SaveBtn makes it the player's own if it is unlocked.
 * The tests then read the stored choice from Me, the frame in effect from PlayerAvatar.OwnFrame,
 * or the sprites on the card. The ones about membership skip 31 days to outlast the month card.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Heads, frames and cards.</summary>
public sealed class LookTests() : ProfileTest(PlayerStage.Rich)
{
    [Fact]
    public void LooksArePreviewedSavedAndKeptButLockedOnesAreNot()
    {
        OpenOwnCard();
        Click("Card/HeadBtn", "Look_Icon03");
        // The head was tapped but not saved, so the stored one is still the old one.
        Assert.Equal(PlayerIcon.Icon00, Me.GetPlayerIcon());
        // IconBg03 and card 2 are locked, so their saves must change nothing: IconBg01 and card 0
        // are what remains after the restart.
        Click("SaveBtn", "FrameTab", "Look_IconBg01", "SaveBtn", "Look_IconBg03", "SaveBtn", "CardTab", "Look_2", "SaveBtn");
        var card = UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.GetBelow<PlayerInfoCard>()!.Avatar;
        Assert.Equal(("Icon03.png", "IconBg01.png"), (card.Head.Sprite!.Name, card.Frame.Sprite!.Name));

        Game.Restart();
        Assert.Equal((PlayerIcon.Icon03, PlayerIconBg.IconBg01, 0), (Me.GetPlayerIcon(), Me.GetPlayerIconBg(false), Me.GetPlayerCardVal()));
        Assert.False(PlayerHeadManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void AnUnsavedHeadIsNotShownOnTheCardsAndALockedCardCannotBeSaved()
    {
        OpenOwnCard();
        Click("Card/HeadBtn", "Look_Icon03", "CardTab");
        var editor = Panel<PlayerHeadPortrait>(GameState.PlayerHeadPortrait);
        // The card preview shows the stored head, not Icon03, which was tapped on another tab and
        // never saved.
        Assert.Equal("Icon00.png", editor.PlayerInfoCardItem.Avatar.Head.Sprite!.Name);
        Click("Look_0", "Look_2", "SaveBtn");
        var chosen = editor.Owner.GetAllBelow<LookItem>().Where(item => item.Selected.ActiveSelf).Select(item => item.Owner.Name);
        // The locked card stays selected for preview, and Look_0 has let go, but no message claims
        // that it was saved.
        Assert.Equal(["Look_2"], chosen);
        Assert.NotEqual(Texts.Get(TextId.LookSaved), Toast);
    }

    [Fact]
    public void ADotPointsAtTheChoiceOfHeadsAfterFourteenModels()
    {
        // The dot shows at 14 but not at 13 or 15. Select runs its steps one after another during
        // the comparison, and the panel is reopened in each, so that it takes in the new number.
        Assert.Equal([false, true, false], new[] { 13, 14, 15 }.Select(models =>
        {
            Me.FinishLevelNum = models;
            UIManager.Instance.HideUI(GameState.PlayerAccountPanel);
            Game.Open(GameState.PlayerAccountPanel);
            Game.App.Run(0.5f);
            return Panel<PlayerAccountPanel>(GameState.PlayerAccountPanel).RedDot.ActiveSelf;
        }));
    }

    [Fact]
    public void AMemberCanWearAnotherFrame()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Game.App.Run(1);
        Assert.Equal(PlayerIconBg.IconBg02, PlayerAvatar.OwnFrame);
        OpenOwnCard();
        Click("Card/HeadBtn", "FrameTab", "Look_IconBg01", "SaveBtn");
        Assert.Equal(PlayerIconBg.IconBg01, PlayerAvatar.OwnFrame);

        // The members' frame leaves the other one for later.
        Click("Look_IconBg02", "SaveBtn");
        Assert.Equal(PlayerIconBg.IconBg02, PlayerAvatar.OwnFrame);
        TimeManager.Skip(TimeSpan.FromDays(31));
        // The frame chosen during the membership was kept beneath the members' frame and comes
        // back by itself.
        Assert.Equal(PlayerIconBg.IconBg01, PlayerAvatar.OwnFrame);
    }

    [Fact]
    public void AMembersFrameGoesWithTheMembership()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Assert.Equal(PlayerIconBg.IconBg02, PlayerAvatar.OwnFrame);
        TimeManager.Skip(TimeSpan.FromDays(31));
        // No other frame was ever chosen, so the default is what is left.
        Assert.Equal(PlayerIconBg.IconBg00, PlayerAvatar.OwnFrame);
    }

    [Fact]
    public void AMembersCardGoesWithTheMembership()
    {
        var card = PlayerHeadManager.Instance.GetPlayerCardList().First(card => card.CardGetType == PlayerCardData.Vip).CardId;
        VipDataManager.Instance.BuyMonthCardSuccess();
        Me.SetPlayCardKey(card);
        Assert.Equal(card, ViewedPlayer.OwnCard());
        TimeManager.Skip(TimeSpan.FromDays(31));
        // The stored card is read after the own card was opened, whereas frames above are checked
        // straight after the skip.
        OpenOwnCard();
        Assert.Equal(0, Me.GetPlayerCardVal());
    }
}
