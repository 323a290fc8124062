/*
 * Shows single arena panels through the Show helper of the base class and checks the notice of an
 * empty list and the names of goods. No battle or server reply is needed, as the data is built in
 * each test.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Small dialogs of the arena, with made-up data.</summary>
public sealed class ArenaDialogTests : PanelTest
{
    /// <summary>
    /// Data with nothing filled in counts as having no useful kit.
    /// </summary>
    [Fact]
    public void WithoutUsefulKitsTheirListSaysSo() => Assert.True(
        Show<ArenaChangeModel>(GameState.ArenaChangeModelPanel, new ArenaChangeModelData()).Nothing.ActiveSelf);

    [Fact]
    public void TheListOfGoodsForALowerRankNamesEachByItsKind()
    {
        var panel = Show<ArenaDownExchangePanel>(GameState.ArenaDownExchangePanel, ArenaManager.Instance.GetMaxDownGradeId());
        var line = panel.Owner.GetBelow<ArenaDownDetailsItem>()!;
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!;
        foreach (var (type, item, name) in new[]
        {
            (ArenaShopItemType.KitLevel, (int)PuzzleName.Windmill, LevelNames.Of(PuzzleName.Windmill)),
            (ArenaShopItemType.Goods, (int)GoodsType.Photo, "Photo"),
            (ArenaShopItemType.Charactor_First, character.Id, character.GetName(CharacterForm.First)),
            (ArenaShopItemType.Charactor_Second, character.Id, character.GetName(CharacterForm.Second)),
        })
        {
            // ItemID is read by ItemType, so one character id gives two names, one for each form.
            // The same line is filled anew each turn, and must drop the name before.
            line.SetItemData(new ArenaShop_ArenaShop { ItemType = (int)type, ItemID = item, UnlockNeedPlayerRank2 = 2 });
            Assert.Equal(name, line.ExchangeDesText.Text);
        }
    }
}
