/*
 * Drives the rename dialog and the account panel the way a player does, with clicks, typed letters
 * and the Enter key, then reads the name, coins and toast back. Two routes lead in: the RenameBtn
 * button on the player's own card, wrapped by Rename, and ChangeNameDialog.OpenBefore, which takes
 * a callback to run once a name is accepted. The tests rely on simulated time passing between
 * input and check, so the order of clicks and frames matters.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tests.Profile;

public sealed class RenamingTests() : ProfileTest(PlayerStage.Rich)
{
    private const int Price = 6000;

    private static ChangeNameDialog Dialog => Panel<ChangeNameDialog>(GameState.ChangeNameDialog);

    [Fact]
    public void TheFirstNewNameIsFreeTheSecondCostsCoinsAndARefusedOneChangesNothing()
    {
        OpenOwnCard();
        var coins = Me.GetGoods(GoodsType.Coin);
        Click("RenameBtn");
        // The player has no name yet, so no tip is shown; from the second opening on, the field
        // holds the current name and the tip appears.
        Assert.Equal(("", false), (Dialog.ChangeNameInput.Text, Dialog.TipInfo.ActiveSelf));
        Click("NoBtn");
        Rename("Ada");
        Click("RenameBtn");
        Assert.Equal(("Ada", true), (Dialog.ChangeNameInput.Text, Dialog.TipInfo.ActiveSelf));
        Click("NoBtn");
        Assert.Equal(("Ada", coins), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        // The space is not taken and the ninth character no longer fits, so nine typed characters
        // leave eight. This is the second new name, hence the price.
        Rename("一二三四 五六七八九");
        Assert.Equal(("一二三四五六七八", coins - Price), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
        Rename("<size=999>");
        Assert.Equal(("一二三四五六七八", coins - Price), (Me.GetPlayerName(), Me.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void ARefusedNameIsExplainedAndAnAcceptedOneLeadsOn()
    {
        var renamed = 0;
        Me.SetPlayerName("Ada");
        ChangeNameDialog.OpenBefore(() => renamed++);
        Game.App.Run(0.6f);
        // Only Grace is accepted, so the callback count stays 0 for the first three names and
        // becomes 1 with the last.
        foreach (var (name, reason) in new[]
        {
            ("", TextId.NameEmpty), ("Ada", TextId.NameUnchanged), ("O'Neil", TextId.NameHasApostrophe), ("Grace", TextId.ProfileSaved),
        })
        {
            Dialog.ChangeNameInput.Text = name;
            Game.Hand.Click("ChangeNameDialog/YesBtn");
            Game.App.RunUntilIdle();
            Game.App.Frames(2);
            Assert.Equal(Texts.Get(reason), Toast);
            Assert.Equal(name == "Grace" ? 1 : 0, renamed);
        }

        ChangeNameDialog.OpenBefore(() => renamed++);
        Game.App.Run(0.6f);
        Dialog.ChangeNameInput.Text = "Joan";
        Game.App.Get<Device>().IsCutOff = true;
        Game.Hand.Click("ChangeNameDialog/YesBtn");
        Game.App.Frames(2);
        Assert.Equal((Texts.Get(TextId.NameNoConnection), "Grace"), (Toast, Me.GetPlayerName()));
    }

    [Fact]
    public void TheEnterKeyLeavesACoveredDialogAloneAndAfterARefusalOneTypesOn()
    {
        Me.SetPlayerName("Ada");
        ChangeNameDialog.OpenBefore(() => { });
        Game.App.Run(0.6f);
        Game.Hand.Key(Key.Enter);
        Game.App.Frames(2);
        Assert.Equal(Texts.Get(TextId.NameUnchanged), Toast);

        // The field still held Ada, and typing gives Grace rather than AdaGrace, so a refusal
        // leaves the field ready to be overwritten.
        Game.Hand.Type("Grace");
        Game.Open(GameState.RewardGoodsDialog);
        Game.Hand.Key(Key.Enter);
        Game.App.RunUntilIdle();
        Assert.Equal(("Grace", "Ada"), (Dialog.ChangeNameInput.Text, Me.GetPlayerName()));
    }

    [Fact]
    public void APlayerWhoCannotPayForANameIsLedFromTheAccountToTheStore()
    {
        Me.AddChangeNameCount(1);
        // The free rename is used up and 5999 coins are one short of the price.
        Me.SetGoods(GoodsType.Coin, Price - 1);
        Game.Open(GameState.PlayerAccountPanel);
        Assert.True(Game.Hand.Sight.Find("ChangeNameCostText").IsActive);
        Click("NameEditButton", "YesBtnObj");
        Assert.Equal((false, true), (IsOpen(GameState.PlayerAccountPanel), IsOpen(GameState.StorePanel)));
    }

    private void Rename(string name)
    {
        Click("RenameBtn");
        Dialog.ChangeNameInput.Text = "";
        // Letters go in one by one, so each passes the field's own check as real typing would.
        foreach (var letter in name) Game.Hand.Type($"{letter}");
        Game.Hand.Key(Key.Enter);
        Game.App.RunUntilIdle();
        Game.App.Run(0.6f);
    }
}
