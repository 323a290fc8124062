/*
 * Checks whom CharacterPrompts offers after a draw and what the button of the offer then does. The
 * prompt tests call Show until it answers false, which relies on Show remembering what it has
 * already offered. The other tests open FortuneGetPlayerPanel directly with a character and a
 * form, click its button and look at whether the character was unlocked.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Activities;

/// <summary>After a draw the player hears of each form of a character for which the pieces suffice.</summary>
public sealed class CharacterPromptTests : ActivityTest
{
    /// <param name="owned">The forms that the player has.</param>
    /// <param name="pieces">The forms for which all pieces are there.</param>
    /// <param name="prompts">The forms that are offered, one after the other.</param>
    [Theory]
    [InlineData("", "", "")]
    [InlineData("", "First", "First")]
    [InlineData("", "First Second", "First Second")]
    [InlineData("First", "First Second", "Second")]
    [InlineData("First Second", "First Second", "")]
    public void EachFormIsOfferedOnce(string owned, string pieces, string prompts)
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!;
        // Pieces and owned forms have to be in place before the first call of Show, which decides
        // by them what to offer.
        foreach (var form in FormsIn(pieces)) Own(character.GetPieceGoodsType(form), character.GetNeedPieceCount(form));
        character.AvatarUnlockList.AddRange(FormsIn(owned));

        List<CharacterForm> offered = [];
        // The panel is closed without an unlock, so the pieces stay enough. The loop ends only
        // because a form that has been offered is not offered again.
        while (CharacterPrompts.Show([character.Id]))
        {
            Settle();
            var panel = Panel<FortuneGetPlayerPanel>(GameState.FortuneGetPlayerPanel);
            // The panel shows a name and not a form, so the form is found by its name. Single
            // fails if no form or both match.
            offered.Add(FormsIn("First Second").Single(form => character.GetName(form) == panel.NameText.Text));
            Click("CommonGetPlayerPanel/CloseBtn");
        }

        Assert.Equal(FormsIn(prompts), offered);

        static List<CharacterForm> FormsIn(string names) =>
            [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<CharacterForm>)];
    }

    [Fact]
    public void ACharacterWithASingleFormIsOfferedOnce()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.YUKATE)!;
        Assert.False(CharacterPrompts.Show([character.Id]));
        Own(character.GetPieceGoodsType(), character.NeedMaxPieceCount);
        // The tuple is evaluated from left to right: the first call offers the character, and the
        // second finds nothing more although it is still locked.
        Assert.Equal((true, false), (CharacterPrompts.Show([character.Id]), CharacterPrompts.Show([character.Id])));
    }

    [Fact]
    public void ACharacterForCoinsIsLookedAtBeforeThePurchase()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LSKF)!;
        // All levels of the kit that MannerData names are opened, and the coins are there. The
        // check of IsCanUnlock below makes sure that nothing but the click itself can explain why
        // the character stays locked.
        foreach (var level in Player.LevelsOf((Kit)character.MannerData)) Player.SetUnlockState(level, true);
        Own(GoodsType.Coin, 5000);
        Assert.True(character.IsCanUnlock());
        Ui.ShowUIWithInputData(GameState.FortuneGetPlayerPanel, UIGroup.SECOND, new object[] { character.Id, CharacterForm.First });
        Settle();
        Click("ImmediatelyToBtn");
        Assert.Equal((false, 5000), (character.IsUnlocked(), Player.GetGoods(GoodsType.Coin)));
    }

    /// <param name="manner">How the character is usually got.</param>
    /// <param name="hasPieces">Whether all pieces are there.</param>
    /// <param name="joins">Whether the character joins at once, instead of being shown on its page.</param>
    [Theory]
    [InlineData(CharacterGetManner.GaCha, true, true)]
    [InlineData(CharacterGetManner.GaCha, false, false)]
    [InlineData(CharacterGetManner.Arena, true, false)]
    [InlineData(CharacterGetManner.UnlockLevel, true, false)]
    public void ACharacterWhosePiecesAreAllThereJoinsAtOnceUnlessItIsWonOtherwise(CharacterGetManner manner, bool hasPieces, bool joins)
    {
        // Takes the first character of this manner that is open and not yet owned; the test needs
        // the tables to hold one.
        var character = CharacterDataManager.Instance.AllCharacterDatas
            .Find(each => each.GetManner == manner && each.IsOpen() && !each.IsUnlocked())!;
        if (hasPieces) Own(character.GetPieceGoodsType(CharacterForm.First), character.GetNeedPieceCount(CharacterForm.First));
        Ui.ShowUIWithInputData(GameState.FortuneGetPlayerPanel, UIGroup.SECOND, new object[] { character.Id, CharacterForm.First });
        Settle();
        Click("ImmediatelyToBtn");
        // The characters' page opens in all four cases and no dialog asks anything. The cases
        // differ only in whether the character is unlocked: GaCha with all pieces joins, while
        // Arena and UnlockLevel do not even with them.
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.CharactorsPanel), Ui.IsOpenPanel(GameState.CommonDialog)));
        Assert.Equal(joins, character.IsUnlocked());
    }
}
