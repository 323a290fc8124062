using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The player's rank, honor and wins, and the rewards that today's battles still bring.</summary>
public sealed class ArenaStanding : Component
{
    public ArenaTierController ArenaPlayerTier = null!;
    public Text rankLevelText = null!;
    public Text rankScoreText = null!;
    public Text sequenceWinText = null!;
    public Text restRewardCountText = null!;
    public Text restRewardPhotoCountText = null!;

    /// <summary>Photos are of no use once all cities are open.</summary>
    public SceneObject Photos = null!;

    public void Show(ArenaGloableMessageData season)
    {
        var arena = ArenaManager.Instance;
        ArenaPlayerTier.SetData(season.Tier);
        rankLevelText.Text = arena.GetTierNameById(season.Tier);
        rankScoreText.Text = Texts.Number(season.CurrentHonorScores);
        sequenceWinText.Text = $"{season.CurrentContinuWinCount}";
        var (tokens, photos) = (ArenaRewardsLeft.Tokens, ArenaRewardsLeft.Photos);
        restRewardCountText.Text = $"{tokens.Left}/{tokens.Most}";
        restRewardPhotoCountText.Text = $"{photos.Left}/{photos.Most}";
        Photos.SetActive(!PlayerDataManager.Instance.IsRemovePhotoUser);
        TellOfVipBattles();
    }

    /// <summary>Once a day, VIP players hear that more of their battles bring tokens.</summary>
    private void TellOfVipBattles()
    {
        var told = new DailyFlag("lastRefrshTicketTostDate");
        if (!VipDataManager.Instance.IsVip() || ArenaGuide.IsRunning || told.IsSet) return;

        told.Set();
        UIManager.Instance.ShowToast(Texts.Get(TextId.ArenaVipBattles), () => restRewardCountText.Owner.Get<Tween>()!.Restart());
    }

    /// <summary>Explains the ranks.</summary>
    public void OnClickPlayerTier() => UIManager.Instance.ShowUI(GameState.ArenaInfoPanel, UIGroup.SECOND);
}
