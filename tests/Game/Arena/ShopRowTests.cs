/*
 * Shows single panels and rows with hand-made data, without going through the arena's screens, and
 * checks texts and goods in the sparse cases. The frame test relies on PlayerHeadManager being
 * initialised first, because the frames already unlocked decide which one is promised.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Lists of the arena that have little or nothing to show.</summary>
public sealed class ShopRowTests : PanelTest
{
    [Fact]
    public void WhoHasFinishedAllUsefulKitsIsTold() => Assert.True(
        Show<ArenaChangeModel>(GameState.ArenaChangeModelPanel, new ArenaChangeModelData()).Nothing.ActiveSelf);

    [Fact]
    public void AWinnerIsPromisedTheNextFrameThatIsMissing()
    {
        PlayerHeadManager.Instance.Init();
        var first = ArenaTierRewards.Of(ArenaManager.Id, -5)!;
        // Prize -5 is the one for first place, and its frame is the last of the goods. Unlocking
        // the first frame makes the same prize row yield the second.
        Assert.Equal(GoodsType.HeadBg_BattleArea_1, ArenaTierRewards.WeeklyGoods(first)[^1].Type);
        PlayerHeadManager.Instance.UnlockAvatarFrame($"{ArenaFrames.Of(GoodsType.HeadBg_BattleArea_1)}");
        Assert.Equal(GoodsType.HeadBg_BattleArea_2, ArenaTierRewards.WeeklyGoods(first)[^1].Type);
    }

    [Fact]
    public void WhatNeedsALowerRankIsNamedByItsKind()
    {
        var panel = Show<ArenaDownExchangePanel>(GameState.ArenaDownExchangePanel, ArenaManager.Instance.GetMaxDownGradeId());
        var line = panel.Owner.GetBelow<ArenaDownDetailsItem>()!;
        var character = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!;
        // One line is filled again for each kind. For characters the item id is the same both
        // times, so only the type tells which form's name appears.
        foreach (var (type, item, name) in new[]
        {
            (ArenaShopItemType.KitLevel, (int)PuzzleName.Windmill, LevelNames.Of(PuzzleName.Windmill)),
            (ArenaShopItemType.Goods, (int)GoodsType.Photo, "Photo"),
            (ArenaShopItemType.Charactor_First, character.Id, character.GetName(CharacterForm.First)),
            (ArenaShopItemType.Charactor_Second, character.Id, character.GetName(CharacterForm.Second)),
        })
        {
            line.SetItemData(new ArenaShop_ArenaShop { ItemType = (int)type, ItemID = item, UnlockNeedPlayerRank2 = 2 });
            Assert.Equal(name, line.ExchangeDesText.Text);
        }
    }
}
