using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The player's rank, honor and wins, and the rewards that today's battles still bring.</summary>
public sealed class ArenaStanding : Component
{
    private const float SecondsBeforeNote = 0.5f;

    public ArenaTierController ArenaPlayerTier = null!;
    public Text RankLevelText = null!;
    public Text RankScoreText = null!;
    public Text SequenceWinText = null!;
    public Text RestRewardCountText = null!;
    public Text RestRewardPhotoCountText = null!;

    /// <summary>Photos are of no use once all cities are open.</summary>
    public SceneObject Photos = null!;

    private static UIManager Ui => UIManager.Instance;

    public void Show(ArenaGloableMessageData season)
    {
        var arena = ArenaManager.Instance;
        ArenaPlayerTier.SetData(season.Tier);
        RankLevelText.Text = arena.GetTierNameById(season.Tier);
        RankScoreText.Text = Texts.Number(season.CurrentHonorScores);
        SequenceWinText.Text = $"{season.CurrentWinningStreak}";
        var (tokens, photos) = (ArenaRewardsLeft.Tokens, ArenaRewardsLeft.Photos);
        RestRewardCountText.Text = $"{tokens.Left}/{tokens.Most}";
        RestRewardPhotoCountText.Text = $"{photos.Left}/{photos.Most}";
        Photos.SetActive(!PlayerDataManager.Instance.IsRemovePhotoUser);
    }

    /// <summary>Explains the ranks.</summary>
    public void OnClickPlayerTier() => Ui.ShowUI(GameState.ArenaInfoPanel, UIGroup.SECOND);

    protected override void OnStart()
    {
        TellSoon();
        this.Listen(UIManager.PanelHidden, (_, _) => TellSoon());
    }

    /// <summary>The next greeting opens after the last one has closed.</summary>
    private void TellSoon()
    {
        CancelCalls(TellOfVipBattles);
        CallLater(TellOfVipBattles, SecondsBeforeNote);
    }

    /// <summary>Once a day, VIP players hear that more of their battles bring tokens, as soon as no greeting covers it.</summary>
    private void TellOfVipBattles()
    {
        var told = new DailyFlag("lastRefrshTicketTostDate");
        if (!VipDataManager.Instance.IsVip() || ArenaGuide.IsRunning || told.IsSet) return;
        if (Ui.GetCurrentStateWithoutNotices() != GameState.ArenaPanel) return;

        told.Set();
        Ui.ShowToast(Texts.Get(TextId.ArenaVipBattles), PointAtBattles);
    }

    /// <summary>The player may have left the arena before the toast has gone.</summary>
    private void PointAtBattles() => RestRewardCountText.OrNone()?.Owner.Get<Tween>()!.Restart();
}
