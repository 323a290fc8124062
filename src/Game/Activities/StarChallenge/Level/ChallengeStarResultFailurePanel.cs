/*
 * Fills the screen once from the current level and offers the ways on: the video button, a pack if
 * one is found, and giving up after a short wait. The pack is chosen once and kept, so the tiles,
 * the price, the purchase and the check of the store's notice all concern the same product. Giving
 * up only opens the panel that asks again, which is told that the time is over.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The time of a star's level is over. The player goes on by a video or a pack, or gives up.</summary>
public sealed class ChallengeStarResultFailurePanel : Component
{
    private const float GiveUpDelay = 3;

    private StarPack? pack;

    public RewardPicture Picture = null!;
    public Text LevelName = null!;
    public Text PlaceName = null!;
    public StarVideoButton Video = null!;
    public SceneObject PackBtn = null!;
    public Text PackPrice = null!;
    public StarPackTile Tile = null!;
    public SceneObject GiveUpBtn = null!;

    protected override void OnStart()
    {
        LevelSounds.Play("lose");
        var level = PuzzleManager.Instance.CurrentLevel;
        Picture.ShowLevel(level, isGray: true);
        LevelName.Text = LevelNames.Of(level);
        PlaceName.Text = LevelPlaces.Of(level);
        GiveUpBtn.SetActive(false);
        CallLater(() => GiveUpBtn.SetActive(true), GiveUpDelay);
        // The listener reads the field when a notice arrives, so it can be set up before the pack
        // is chosen. IsBought also counts the purchase.
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product => pack?.IsBought(product));
        pack = StarPack.ChooseSecondChance();
        PackBtn.SetActive(pack is not null);
        if (pack is null) return;

        PriceLabel.Show(PackPrice, pack.Product);
        Tile.ShowCopies(pack.Goods, (tile, goods) => tile.Show(goods));
    }

    private void OnClickBuyProps() => pack?.Buy();

    private void OnClickGiveUp() =>
        UIManager.Instance.ShowUIWithInputData(GameState.ChallengeStarGiveUpPanel, UIGroup.FIRST, ChallengeStarGiveUpPanel.TimeIsOver);
}
