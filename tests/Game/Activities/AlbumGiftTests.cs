using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the tables may put into the gifts of the photo album.</summary>
public sealed class AlbumGiftTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    private static ClimbTowerConfig_ActivityDatas FirstPage => LocalModelManager.Instance.ClimbTowerConfig_ActivityDatas.GetAllBeans()[0];

    public void Dispose() => stage.Dispose();

    /// <param name="kind">The number that stands for the goods in the table.</param>
    /// <param name="goods">What the player gets.</param>
    [Theory]
    [InlineData(2, GoodsType.Diamond)]
    [InlineData(3, GoodsType.Coin)]
    [InlineData(4, GoodsType.Tip)]
    public void AGiftOfGoodsTellsHowManyAndHasNothingToBuild(int kind, GoodsType goods)
    {
        FirstPage.GetReward = $"{kind}|30";
        stage.Panels.ShowUI(GameState.LostPiecesGiftPanel, UIGroup.SECOND);
        stage.App.Frames(3);
        var panel = stage.Panels.GetObjByGameState(GameState.LostPiecesGiftPanel)!.Get<LostPiecesGiftPanel>()!;
        Assert.Equal((Texts.Times(30), false), (panel.NameText.Text, panel.BuildBtn.ActiveSelf));
        Assert.Equal(RewardPicture.IconOf(goods)!.Name, panel.Picture.Owner.Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void ItsRulesNameNoDaysBeforeTheyAreKnown()
    {
        stage.Panels.ShowUI(GameState.LostPiecesHelpPanel, UIGroup.SECOND);
        stage.App.Frames(3);
        var panel = stage.Panels.GetObjByGameState(GameState.LostPiecesHelpPanel)!.Get<LostPiecesHelpPanel>()!;
        Assert.Equal(Texts.Get(TextId.LostPiecesDates), panel.DatesText.Text);
    }

    /// <param name="gift">A gift of an unknown kind.</param>
    /// <param name="jigsaws">Jigsaws of which the game lacks one.</param>
    [Theory]
    [InlineData("9|1", null)]
    [InlineData(null, "1_2_99999")]
    public void ADamagedPageClosesTheAlbum(string? gift, string? jigsaws)
    {
        FirstPage.GetReward = gift ?? FirstPage.GetReward;
        FirstPage.BattleLevels = jigsaws ?? FirstPage.BattleLevels;
        Assert.Empty(Lost.StairDatas);
    }
}
