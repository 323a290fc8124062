/*
 * Checks the pictures that reward cells show for goods, models and kits. Look builds a cell on the
 * panel stage, applies one or two rewards to it, waits, and answers the image's sprite name, alpha
 * and colour for comparison. Each call makes and destroys its own cell, while all calls in a test
 * share one stage, which Dispose ends.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class RewardPictureTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EveryGoodsHasAPictureOfItsOwn()
    {
        // The picture for no reward serves as the measure: goods that end up with the same sprite
        // have none of their own.
        var neutral = Look(picture => picture.Show(null)).Sprite;
        var without = LocalModelManager.Instance.Goods_GoodsItem.GetAllBeans().Select(row => (GoodsType)row.Id)
            .Where(goods => Look(picture => picture.ShowGoods(goods)).Sprite == neutral);

        // The arena shows a tier by its badge.
        Assert.Equal([GoodsType.BattleArenaTier], without);
    }

    /// <summary>The cells of a list are used again for other rewards, also while a picture is still loading.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APictureThatIsUsedAgainLooksLikeANewOne(bool hasLoaded)
    {
        Action<RewardPicture>[] rewards =
        [
            picture => picture.Show(null),
            picture => picture.ShowGoods(GoodsType.Coin),
            picture => picture.ShowLevel(PuzzleName.RamenShop),
            picture => picture.ShowLevel(PuzzleName.RamenShop, isGray: true),
            picture => picture.ShowKit(Kit.IncaTerraces),
        ];
        foreach (var (i, last) in rewards.Index())
        {
            // A fresh cell gives the expected look, which must come out the same after every other
            // reward, including the same one.
            var expected = Look(last);
            // The index is in both pairs only so that a failure tells which reward was shown last.
            Assert.All(rewards, first => Assert.Equal((i, expected), (i, Look(last, first, hasLoaded))));
        }
    }

    /// <summary>What a picture shows in the end, after something else if need be.</summary>
    private (string? Sprite, float Alpha, Color Color) Look(
        Action<RewardPicture> show, Action<RewardPicture>? before = null, bool hasLoaded = false)
    {
        var cell = new SceneObject("Cell", stage.Panels.UiCanvasList[0].Owner);
        var (image, picture) = (cell.Add<Image>(), cell.Add<RewardPicture>());
        before?.Invoke(picture);
        // Without this wait, the second reward arrives while the first may still be loading.
        if (hasLoaded) Wait();
        show(picture);
        Wait();
        var look = (image.Sprite?.Name, image.Alpha, image.Color);
        cell.Destroy();
        return look;
    }

    private void Wait()
    {
        // Being idle is not enough on its own; a further 0.3 seconds are played before the look is
        // read.
        stage.App.RunUntilIdle();
        stage.App.Run(0.3f);
    }
}
