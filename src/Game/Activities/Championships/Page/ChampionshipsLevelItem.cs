/*
 * Shows one model of the ranking period and decides at the tap what it leads to. An owned model
 * starts a challenge request, whose reply opens the start panel or explains why not; a model that
 * is lacking opens the dialog of ways. Ownership is asked for at each use and is not stored.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A model of the ranking period, with the player's best score. A tap plays it, or tells how to get it.</summary>
public sealed class ChampionshipsLevelItem : Component
{
    private PuzzleName level;
    private Action? askAgain;

    public RewardPicture LevelImage = null!;
    public Text LevelNameText = null!;
    public Text ScoreText = null!;
    public SceneObject LockImage = null!;
    public SceneObject PlaySign = null!;
    public SceneObject WaysSign = null!;

    private static UIManager Ui => UIManager.Instance;

    private bool IsUnlocked => ChampionshipModels.IsOwned(level);

    /// <param name="onOutdated">Loads the page again when the server has other models.</param>
    public void Show(ChampionshipsModel model, Action onOutdated)
    {
        (level, askAgain) = ((PuzzleName)model.modelId, onOutdated);
        LevelNameText.Text = LevelNames.Of(level);
        ScoreText.Text = ChampionshipRanks.Score(model.score);
        LockImage.SetActive(!IsUnlocked);
        PlaySign.SetActive(IsUnlocked);
        WaysSign.SetActive(!IsUnlocked);
        LevelImage.ShowLevel(level, isGray: !IsUnlocked);
    }

    private void OnPuzzleLevelClick()
    {
        // Asked again here, so a model got since Show is played even while the tile still looks
        // locked.
        if (IsUnlocked) ChampionshipsManager.Instance.StartChallengeLevelRequest(level, OnReply);
        else Ui.ShowUIWithInputData(GameState.PuzzleHowToGetNeedDialog, UIGroup.SECOND, level);
    }

    private void OnReply(NetReply<ChampionshipsChallengeLevelData> reply)
    {
        // The tile may be destroyed before the reply comes.
        if (this == null) return;

        switch (reply.Code)
        {
            // The player is told that the places are being counted, and askAgain goes along with
            // the message.
            case NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN:
                ActivityDialogs.Tell(Texts.Get(TextId.PlacesAreCounted), askAgain);
                break;
            case NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED:
                ActivityDialogs.Tell(Texts.Get(TextId.EventHasChanged), askAgain);
                break;
            default:
                // Success arrives here as well as the other failures, and the panel opens only if
                // Accept returns true.
                if (ActivityDialogs.Accept(reply)) Ui.ShowUI(GameState.ChampionshipsStartChallengePanel, UIGroup.SECOND);
                break;
        }
    }
}
