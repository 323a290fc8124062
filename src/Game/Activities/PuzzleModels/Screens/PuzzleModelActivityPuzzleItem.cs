using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>A model on the pyramid, with its price in pieces. It lights up when the player owns it.</summary>
public sealed class PuzzleModelActivityPuzzleItem : Component
{
    private const float Delay = 0.6f;

    public RewardPicture Picture = null!;
    public Text NameText = null!;
    public Text PriceText = null!;
    public SceneObject Price = null!;
    public SceneObject Light = null!;
    public ParticleEffect Sparkle = null!;

    /// <summary>The first time after the trade the player sees it light up.</summary>
    internal void Show(ActivityDatas trade)
    {
        NameText.Text = LevelNames.Of(trade.BattleLevels);
        PriceText.Text = Texts.Number(trade.ExchangeCount);
        var isOwned = PlayerDataManager.Instance.GetIsUnlocked(trade.BattleLevels);
        ShowOwned(trade, isOwned && !trade.IsPlayEffectsReady());
        if (!isOwned || !trade.IsPlayEffectsReady()) return;

        trade.Finished();
        CallLater(() => LightUp(trade), Delay);
    }

    private void LightUp(ActivityDatas trade)
    {
        ShowOwned(trade, true);
        Sparkle.Play();
        HomeUi.PlaySound("star");
    }

    private void ShowOwned(ActivityDatas trade, bool isOwned)
    {
        Picture.ShowLevel(trade.BattleLevels, isGray: !isOwned);
        Light.SetActive(isOwned);
        Price.SetActive(!isOwned);
    }
}
