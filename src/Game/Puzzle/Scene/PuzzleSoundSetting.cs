using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Gives a level scene music of its own, in place of the game's.</summary>
public sealed class PuzzleSoundSetting : Component
{
    public AudioSource? sceneMusic;

    public void HandleSceneMusic(bool isPlay)
    {
        if (sceneMusic == null) return;
        if (!isPlay)
        {
            sceneMusic.Pause();
            return;
        }

        foreach (var tween in sceneMusic.Owner.GetAll<Tween>()) tween.Restart();
        sceneMusic.Stop();
        sceneMusic.Play();
    }

    protected override void OnStart()
    {
        PauseGameMusic();
        HandleSceneMusic(!PuzzleManager.Instance.isFinishPuzzle);
        this.Listen<FinishPanelModleState>(
            h => PuzzleManager.Instance.refreshBigSuiteState += h, h => PuzzleManager.Instance.refreshBigSuiteState -= h,
            refreshBigSuiteState);

        // The loader starts the level's track after this component has started.
        this.Listen(h => SceneLoadManager.Instance.refreshSceneLoadFinish += h,
            h => SceneLoadManager.Instance.refreshSceneLoadFinish -= h, PauseGameMusic);
    }

    protected override void OnDestroyed() => LevelSounds.Manager.OrNone()?.ResumeSoundBg();

    private static void PauseGameMusic() => LevelSounds.Manager.OrNone()?.PauseSoundBg(false);

    private void refreshBigSuiteState(FinishPanelModleState state)
    {
        if (state != FinishPanelModleState.None) HandleSceneMusic(state != FinishPanelModleState.AutoShow);
    }
}
